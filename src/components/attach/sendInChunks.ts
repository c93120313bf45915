import { ServiceError, type UploadTrack } from 'corekit'
import { fileService, type UploadedFile } from 'services/file'

/** Bytes in one request. */
const CHUNK = 5 * 1024 * 1024

/** Uploads a file piece by piece, each with the token that holds at that moment. */
export async function sendInChunks(
  uploadID: string,
  file: File,
  { signal, onProgress }: Required<UploadTrack>,
): Promise<UploadedFile> {
  const { name, size } = file
  const chunks = Math.ceil(size / CHUNK) || 1
  let answer: UploadedFile | undefined
  for (let chunk = 0; chunk < chunks; chunk++) {
    const start = chunk * CHUNK
    const piece = file.slice(start, start + CHUNK)
    const form = new FormData()
    form.append('file', piece, name)
    for (const [field, value] of Object.entries({ name, size, chunk, chunks })) form.append(field, String(value))
    answer = await fileService.uploadChunk(uploadID, form, {
      signal,
      onProgress: fraction => onProgress((start + fraction * piece.size) / (size || 1)),
    })
  }
  if (!answer?.ID) throw new ServiceError('文件上传失败')
  return answer
}
