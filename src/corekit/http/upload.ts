export interface UploadTrack {
  /** How much has gone out, from 0 to 1. */
  onProgress?: (fraction: number) => void
  /** Ends the upload. */
  signal?: AbortSignal
}

/** An upload takes the time that it takes, but one that gets no further for so many milliseconds is lost. */
const PATIENCE = 30_000

/** Posts a body as `fetch` does, which can't tell how much of it has gone out. */
export function upload(
  address: string,
  headers: Headers,
  body: XMLHttpRequestBodyInit | undefined,
  { onProgress, signal }: UploadTrack,
): Promise<Response> {
  return new Promise((resolve, reject) => {
    if (signal?.aborted) throw signal.reason
    const request = new XMLHttpRequest()
    const abort = () => request.abort()
    const fail = () => reject(new Error('No answer'))
    let timer = setTimeout(abort, PATIENCE)
    request.open('POST', address)
    headers.forEach((value, name) => request.setRequestHeader(name, value))
    request.upload.onprogress = ({ loaded, total }) => {
      clearTimeout(timer)
      timer = setTimeout(abort, PATIENCE)
      if (total) onProgress?.(loaded / total)
    }
    request.onload = () => resolve(new Response(request.responseText || null, { status: request.status }))
    request.onerror = fail
    request.onabort = fail
    request.onloadend = () => {
      clearTimeout(timer)
      signal?.removeEventListener('abort', abort)
    }
    signal?.addEventListener('abort', abort)
    request.send(body)
  })
}
