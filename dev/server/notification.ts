import { get } from './core/route'

export const notificationRoutes = [get('Notification/Scene/GetAll', ({ store }) => store.scenes)]
