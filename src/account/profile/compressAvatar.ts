import { transformPic } from '@/corekit'

interface Avatar {
  /** As the server wants it. */
  file: FormData
  /** The smaller picture itself, to show it. */
  sourcefile: File
}

/** Rejects when the picture can't be read. */
export async function compressAvatar(picture: File): Promise<Avatar> {
  const sourcefile = await transformPic(picture, { isCompressed: true })
  if (!sourcefile) throw new Error('no smaller picture')
  const file = new FormData()
  file.append('aspectRatio', '80,50')
  file.append('Image', sourcefile, 'Image.jpg')
  file.append('SourceImage', sourcefile, `SourceImage${/\.\w+$/.exec(sourcefile.name)?.[0] ?? ''}`)
  return { file, sourcefile }
}
