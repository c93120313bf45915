import { adaptKit } from './adaptKit'

export { Dialog, Toast } from 'antd-mobile'

adaptKit()
