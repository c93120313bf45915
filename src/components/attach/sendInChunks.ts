import { insist, ServiceError, type UploadTrack } from '@/corekit'
import { fileService, type UploadedFile } from '@/services/file'

/** Bytes in one request. */
const CHUNK = 5 * 1024 * 1024

type Track = Required<UploadTrack>

/** Uploads a file piece by piece, each with the token that holds at that moment. */
export async function sendInChunks(uploadID: string, file: File, track: Track): Promise<UploadedFile> {
  // When the answer to the last piece was lost, the server has put the file together, and that piece alone makes none.
  const answer = (await sendAll(uploadID, file, track)) ?? (await sendAll(uploadID, file, track))
  if (!answer) throw new ServiceError('文件上传失败')
  return answer
}

async function sendAll(uploadID: string, file: File, { signal, onProgress }: Track): Promise<UploadedFile | undefined> {
  const { name, size } = file
  const chunks = Math.ceil(size / CHUNK) || 1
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
    const answer = await insist(() => {
      if (signal.aborted) throw signal.reason
      return fileService.uploadChunk(uploadID, form, track)
    })
    // The server may have kept the later pieces of a first try.
    if (answer?.ID) return answer
  }
  return undefined
}
