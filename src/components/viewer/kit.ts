/*
 * Runs `adaptKit` once, before an importer receives `ImageViewer`.
 */
import { adaptKit } from '@/corekit'

export { ImageViewer } from 'antd-mobile'

adaptKit()
