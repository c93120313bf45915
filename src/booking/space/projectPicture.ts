/*
 * Turns a project's ID into the source of its picture, synchronously.
 */
import type { Id } from '@/corekit'
import { filePictureService } from '@/services/file'

export const projectPicture = (projectID: Id): string =>
  filePictureService.getPictureSrc({ BindTableName: 'KXRoomProject', BindTableID: projectID })
