declare module 'virtual:icon-drawings/*' {
  import type { DrawingName, MarkName } from '@/components/icon/names'

  /** Path data: the lines, and before them the pale layer of a drawing in two tones. */
  const paths: Partial<Record<DrawingName | MarkName, readonly [lines: string, pale?: string]>>
  export default paths
}
