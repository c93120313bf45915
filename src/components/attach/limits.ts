export interface AttachLimits {
  /** Types as a file input has them: "image/*,.pdf". All, if absent. */
  accept?: string
  /** How many files the group may hold. */
  fileNumLimit?: number
  /** Bytes of one file. */
  fileSingleSizeLimit?: number
  /** Bytes of the whole group. */
  fileSizeLimit?: number
}

/** What the rules need to know of a file that the group holds. */
interface HeldFile {
  size: number
  file?: File
  isError?: boolean
}

const MB = 1024 * 1024

export const numLimitOf = ({ fileNumLimit = 120 }: AttachLimits): number => fileNumLimit

/** Why the group doesn't take a file, or nothing if it does. */
export function refusalOf(
  file: File,
  held: readonly HeldFile[],
  { accept, fileSingleSizeLimit = 12 * MB, fileSizeLimit = 80 * MB }: AttachLimits,
): string | undefined {
  const arrived = held.filter(({ isError }) => !isError)
  const total = arrived.reduce((sum, { size }) => sum + size, file.size)
  if (accept && !isAccepted(file, accept)) return '文件类型错误！'
  if (file.size > fileSingleSizeLimit || total > fileSizeLimit) return '文件大小超过限制！'
  if (arrived.some(other => other.file && isSame(other.file, file))) return '该文件已经存在！'
  return undefined
}

const isAccepted = ({ name, type }: File, accept: string): boolean =>
  accept
    .toLowerCase()
    .split(',')
    .map(entry => entry.trim())
    .some(entry =>
      entry.startsWith('.')
        ? name.toLowerCase().endsWith(entry)
        : entry.endsWith('/*')
          ? type.startsWith(entry.slice(0, -1))
          : type === entry,
    )

/** Whoever chooses a file twice gets two objects. */
const isSame = (one: File, other: File): boolean =>
  one.name === other.name && one.size === other.size && one.lastModified === other.lastModified
