/** Longest side in pixels and quality: as a rule, and for what is only shown small. */
const USUAL = { side: 1920, quality: 0.85 }
const COMPRESSED = { side: 1080, quality: 0.7 }

/**
 * A smaller copy of a picture file or of the picture at an address. Gives nothing when it can't make one, or when the copy
 * would lose something (animations, drawings): the caller then keeps what it has.
 */
export async function transformPic(source: Blob | string, { isCompressed = false } = {}): Promise<File | undefined> {
  try {
    const original = typeof source === 'string' ? await (await fetch(source)).blob() : source
    if (!original.type.startsWith('image/') || /gif|svg/.test(original.type)) return undefined
    const copy = await draw(original, isCompressed ? COMPRESSED : USUAL)
    const smaller = copy && (copy.size < original.size || copy.type !== original.type) ? copy : original
    return new File([smaller], nameFor(source, smaller.type), { type: smaller.type })
  } catch {
    return undefined
  }
}

async function draw(original: Blob, { side, quality }: typeof USUAL): Promise<Blob | null> {
  const picture = new Image()
  picture.src = URL.createObjectURL(original)
  try {
    await picture.decode()
    const scale = Math.min(1, side / Math.max(picture.naturalWidth, picture.naturalHeight))
    const canvas = document.createElement('canvas')
    canvas.width = Math.round(picture.naturalWidth * scale)
    canvas.height = Math.round(picture.naturalHeight * scale)
    const pen = canvas.getContext('2d')
    if (!pen) return null
    // Only PNG keeps transparent parts; all else, the phones' own formats too, becomes what every browser shows.
    const type = original.type === 'image/png' ? original.type : 'image/jpeg'
    if (type === 'image/jpeg') {
      pen.fillStyle = 'white'
      pen.fillRect(0, 0, canvas.width, canvas.height)
    }
    pen.drawImage(picture, 0, 0, canvas.width, canvas.height)
    return await new Promise(resolve => canvas.toBlob(resolve, type, quality))
  } finally {
    URL.revokeObjectURL(picture.src)
  }
}

/** The server reads the kind of a file from its name. */
function nameFor(source: Blob | string, type: string) {
  const stem = source instanceof File ? source.name.replace(/\.[^.]*$/, '') : 'image'
  return `${stem}.${type === 'image/png' ? 'png' : 'jpg'}`
}
