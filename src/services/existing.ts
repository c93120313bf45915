import { ServiceError } from '@/corekit'

/** Reads an application, or how it stands. In place of one that is gone, the server may also send nothing. */
export async function existing<Row>(read: Promise<Row | undefined>): Promise<Row> {
  const row = await read
  if (row === undefined) throw new ServiceError('该申请不存在或已被删除', { status: 404 })
  return row
}
