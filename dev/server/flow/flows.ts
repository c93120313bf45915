import type { Definition } from './definition'
import { partnership } from './forms/company'

export const FLOWS: readonly Definition[] = [partnership]
