import { ServiceError, type UploadTrack } from '@/corekit'
import { fileService, type UploadedFile } from '@/services/file'

/** Bytes in one request. */
const CHUNK = 5 * 1024 * 1024

/** A phone on the move loses single requests. A piece without an answer goes out again after so many milliseconds. */
const PAUSES = [1000, 4000]

async function insist<T>(send: () => Promise<T>, signal: AbortSignal): Promise<T> {
  for (const pause of PAUSES) {
    try {
      return await send()
    } catch (error) {
      const isLost = error instanceof ServiceError && error.status === undefined
      if (!isLost || signal.aborted) throw error
    }
    await new Promise(resolve => setTimeout(resolve, pause))
    signal.throwIfAborted()
  }
  return send()
}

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
    const track: UploadTrack = {
      signal,
      onProgress: fraction => onProgress((start + fraction * piece.size) / (size || 1)),
    }
    answer = await insist(() => fileService.uploadChunk(uploadID, form, track), signal)
  }
  if (!answer?.ID) throw new ServiceError('文件上传失败')
  return answer
}
