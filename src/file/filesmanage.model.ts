import { app, type Id, type ListState } from '@/corekit'
import { FileFlag, fileManageService, type FileEntry } from '@/services/fileManage'
import { currentUnitID } from '@/session/unit'

/** What a list can be narrowed to. */
export const fileKinds = [
  { label: '全部', flag: undefined },
  { label: '文件夹', flag: FileFlag.PaperFile },
  { label: '文件', flag: FileFlag.Papers },
] as const

interface Narrowing {
  /** Search text. */
  key?: string
  kind?: FileFlag
}

interface Files extends ListState, Narrowing {
  Items?: FileEntry[]
  /** What the first page was asked with. The person may have chosen something else since, and not confirmed it. */
  asked?: Narrowing
}

/** One folder of the library that belongs to the person's unit. */
const model = app.model({
  namespace: 'filesmanage',
  state: {} as Files,
  effects: {
    async getFilesAction({ ParentID, PageIndex }: { ParentID: Id; PageIndex: number }, fx) {
      if (PageIndex === 1) fx.input({ asked: { key: fx.state.key, kind: fx.state.kind } })
      const { key: Key = '', kind } = fx.state.asked ?? {}
      await fx.page(async () => {
        const UnitID = await currentUnitID(fx)
        if (!UnitID) return { Items: [] }
        const query = { UnitID, IsIgnoreParentID: Key !== '', PageIndex, Key, ParentID, FileFlag: kind }
        return fileManageService.getFileList(query)
      })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    filesmanage: typeof model
  }
}
