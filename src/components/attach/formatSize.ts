/**
 * Writes a byte count in B, KB or MB, in steps of 1024.
 */
const KB = 1024

/** "512B", "1.5KB", "3.2MB". */
export function formatSize(bytes: number): string {
  if (bytes < KB) return `${bytes}B`
  const [size, unit] = bytes < KB * KB ? [bytes / KB, 'KB'] : [bytes / KB / KB, 'MB']
  // `Number` drops a trailing zero: 2048 gives "2KB".
  return `${Number(size.toFixed(1))}${unit}`
}
