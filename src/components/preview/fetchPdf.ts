/** The beginning of an answer comes within this time, or never. */
const PATIENCE = 30_000

/**
 * A file that its server delivers as a PDF; nothing for any other, and null where there is none to be had. Whether one is a
 * PDF that we may not read only its name can say.
 */
export async function fetchPdf(address: string, isNamedPdf: boolean): Promise<Blob | undefined | null> {
  const control = new AbortController()
  const { signal } = control
  const timer = setTimeout(() => control.abort(), PATIENCE)
  try {
    // Servers of others may not let us look. What they deliver is shown like anything that isn't a PDF.
    const answer = await fetch(address, { signal }).catch(() => fetch(address, { signal, mode: 'no-cors' }))
    clearTimeout(timer)
    const type = answer.headers.get('Content-Type') ?? ''
    if (answer.ok && /^application\/pdf\b/i.test(type)) return await answer.blob()
    control.abort()
    // Some servers say in a good answer that there is no file.
    const isFile = answer.ok && !/^application\/json\b/i.test(type)
    return isFile || (answer.type === 'opaque' && !isNamedPdf) ? undefined : null
  } catch {
    return null
  }
}
