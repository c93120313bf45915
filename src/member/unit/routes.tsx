import { lazyPage } from '@/corekit'

/** Chooses the unit to work in; for whoever mounts it. */
export const SwitchCompanyPage = lazyPage(() => import('./SwitchCompanyPage'))
