import './plain-text.css'

/** Stored texts mark their line breaks with tags. */
export const toLines = (text: string | null | undefined): string => (text ?? '').replace(/<br\s*\/?>/gi, '\n')

/** Text that somebody typed, character for character, with its line breaks; `lines` cuts it. */
export function PlainText({
  text,
  lines,
  className = '',
}: {
  text?: string | null
  lines?: number
  className?: string
}) {
  return (
    <div className={`plain-text ${lines ? 'is-cut' : ''} ${className}`} style={{ WebkitLineClamp: lines }}>
      {toLines(text)}
    </div>
  )
}
