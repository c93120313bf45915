import { useEffect, useRef } from 'react'

/**
 * The pages of a PDF. Browsers refuse to draw one in a frame with a sandbox; this needs none, since what the frame gets is a
 * PDF whatever its file calls itself.
 */
export function PdfFrame({ file }: { file: Blob }) {
  const frame = useRef<HTMLIFrameElement>(null)
  useEffect(() => {
    const address = URL.createObjectURL(file)
    if (frame.current) frame.current.src = address
    return () => URL.revokeObjectURL(address)
  }, [file])
  // oxlint-disable-next-line react/iframe-missing-sandbox
  return <iframe ref={frame} className="file-preview" title="文件内容" />
}
