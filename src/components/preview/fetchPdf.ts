/** The beginning of an answer comes within this time, or never. */
const PATIENCE = 30_000

/** A file that its server delivers as a PDF; nothing for any other, nor for one that we may not read. */
export async function fetchPdf(address: string): Promise<Blob | undefined> {
  const control = new AbortController()
  const timer = setTimeout(() => control.abort(), PATIENCE)
  try {
    const answer = await fetch(address, { signal: control.signal })
    clearTimeout(timer)
    if (answer.ok && /^application\/pdf\b/i.test(answer.headers.get('Content-Type') ?? '')) return await answer.blob()
    control.abort()
  } catch {
    // Servers of others may not let us look. What they deliver is shown like anything that isn't a PDF.
  }
  return undefined
}
