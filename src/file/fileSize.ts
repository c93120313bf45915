const KB = 1024

/** "1.50K", and from a megabyte on "1.00M". */
export function formatFileSize(bytes = 0): string {
  const size = (bytes / KB).toFixed(2)
  return Math.floor(Number(size)) > KB ? `${(bytes / KB / KB).toFixed(2)}M` : `${size}K`
}
