/*
 * Turns three short tuples into stored files with ids 901 to 903, each bound by table name and id
 * to the record that it belongs to, with its content kept as bytes.
 */
import { moment } from './dates'
import { pdf } from './pdf'
import type { StoredFile } from './records'

const PDF = pdf('Partnership agreement', 'Signatures')

const LIST = `企业开办材料清单

1. 公司登记（备案）申请书
2. 公司章程（全体股东签字）
3. 股东主体资格证明
4. 法定代表人、董事、监事和经理的任职文件
5. 住所使用证明
`

/** The size is the one that is shown. */
type Entry = [name: string, size: number, table: string, id: number, customType: number, content: string]

/**
 * Both PDFs are bound to 9601, the id that the first seeded application's state gets, so that
 * application must stay first in its list.
 */
const FILES: Entry[] = [
  ['合伙协议（签字版）.pdf', 2_516_582, 'KXFlowState', 9601, 7, PDF],
  ['合伙人身份证明.pdf', 860_160, 'KXFlowState', 9601, 7, PDF],
  ['企业开办材料清单.txt', Buffer.byteLength(LIST), 'KXFlow', 104, 0, LIST],
]

export const APPLICATION_FILES = FILES.map(([FileName, FileSize, table, id, CustomType, content], i): StoredFile => {
  const ID = 901 + i
  return {
    ID,
    FileName,
    FileSize,
    Url: `File/Index/Download/${ID}`,
    Ext: FileName.split('.').at(-1)!,
    FileUsage: '',
    BindTableName: table,
    BindTableID: String(id),
    CustomType,
    Inputer: '林知夏',
    InputTime: moment(-6, '14:18'),
    content: Buffer.from(content),
  }
})
