/*
 * Flattens nested tables of folders and files into entries that point to their parent by ID, one
 * library per unit. Walking a node adds its entry and, for a file, its attachments, which go into
 * a second list with their bytes. That list reaches seedFiles as LIBRARY_FILES, while the entries
 * hold the same IDs and addresses without the bytes. Everything is built once at load, so the two
 * exports agree.
 */
import type { FileAttach, FileEntry } from '../../../src/services/fileManage'
import { moment } from './dates'
import { pdf } from './pdf'
import type { StoredFile } from './records'

interface StoredEntry extends Omit<FileEntry, 'FileFlag'> {
  FileFlag: number
  UnitID: number
  ParentID: number
}

/** The ids of all attachments of the library begin here. */
const FIRST_FILE = 8001
/**
 * Stands as the parent of the topmost entries; no entry has this ID itself.
 */
const LIBRARY = 1

const CONTENTS: Record<string, string> = {
  pdf: pdf('Contract', 'Terms', 'Signatures'),
  txt: '押金在退租后 15 个工作日内退还。\n',
  docx: 'stand-in',
  zip: 'stand-in',
}
const TYPES: Record<string, string> = {
  pdf: 'application/pdf',
  txt: 'text/plain',
  docx: 'application/msword',
  zip: 'application/zip',
}

/** What the units 301, 303 and 306 keep: folders with what lies in them, and files with their attachments. */
type Node = [name: string, content: Node[] | string[], isClosed?: boolean]

const RECEIPTS = Array.from({ length: 16 }, (_, i): Node => {
  const name = `租金收据 ${String(16 - i).padStart(2, '0')}`
  return [name, [`${name}.pdf`]]
})

const LIBRARIES: Record<number, Node[]> = {
  301: [
    ['合同/2024', [['租赁 100%', [...RECEIPTS, ['A座租赁合同', ['合同正文.pdf', '押金说明.txt', '附件清单.docx']]]]]],
    ['人事档案', [], true],
    ['制度汇编', [['考勤制度', ['考勤制度.docx']]]],
    ['园区平面图', ['园区平面图.pdf']],
    ['待补充的通知', []],
  ],
  303: [['拍摄排期', ['拍摄排期.pdf']]],
  306: [['洁净室操作规程', ['洁净室操作规程.pdf']]],
}

/**
 * The first item decides: a node makes a folder, a plain name makes a file. An empty list counts
 * as a file without attachments, unless the node is closed.
 */
const isFolder = (content: Node[] | string[]): content is Node[] => Array.isArray(content[0])

function build() {
  const entries: StoredEntry[] = []
  const attached: StoredFile[] = []

  const attach = (FileName: string): FileAttach => {
    const Ext = FileName.split('.').at(-1) ?? ''
    const content = Buffer.from(CONTENTS[Ext] ?? '')
    const ID = FIRST_FILE + attached.length
    const Url = `File/Index/Download/${ID}`
    const binding = { BindTableName: 'FileManage', BindTableID: '0', CustomType: 0, FileUsage: '' }
    attached.push({ ID, FileName, FileSize: content.length, Url, Ext, ...binding, content })
    return { ID, FileName, FileType: TYPES[Ext], FileSize: content.length, FilePath: Url, Url }
  }

  const store = (UnitID: number, ParentID: number, [Name, content, isClosed]: Node) => {
    const ID = 7001 + entries.length
    // The remainder keeps the minus sign, so the date lies up to 59 days back: entry 7001 gives
    // -41.
    const common = { ID, UnitID, ParentID, Name, Inputer: '林知夏', InputTime: moment(-ID % 60, '09:30') }
    if (isFolder(content) || isClosed) {
      // The folder must be in the list before its children are stored, since their IDs come from
      // the length of the list.
      entries.push({ ...common, FileFlag: 0, IsControl: false, IsLook: !isClosed })
      for (const node of content as Node[]) store(UnitID, ID, node)
      return
    }
    const Attachs = content.map(attach)
    const FileSize = Attachs.reduce((sum, file) => sum + (file.FileSize ?? 0), 0)
    entries.push({ ...common, FileFlag: 1, FileSize, AttachCount: Attachs.length, Attachs })
  }
  for (const [unit, nodes] of Object.entries(LIBRARIES)) for (const node of nodes) store(Number(unit), LIBRARY, node)
  return { entries, attached }
}

const { entries, attached } = build()

export const LIBRARY_FILES = attached
export const seedLibrary = () => ({ libraryEntries: entries })
