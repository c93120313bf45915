/*
 * Lists one folder of the library, or the library itself when the address names no folder, and
 * lets people search, narrow and open what is there. Search text and kind are written into the
 * model first; load(1) then has the model copy them to `asked`, which the later pages reuse. A tap
 * leads to a deeper instance of this page, unfolds the attachments or opens a file. Whether the
 * host wants title bars decides if the actions stand in the bar or float above the list.
 */
import { List } from 'antd-mobile'
import { BarIcon } from '@/components/bar/BarIcon'
import { ChoiceDrawer, ResetConfirmBar } from '@/components/form'
import { openInPhone } from '@/components/preview/openInPhone'
import { AppEvents } from '@/components/tracking'
import {
  hostSettings,
  ListComponent,
  RadioRow,
  SearchBar,
  setEventWithLabel,
  setNavigationTitle,
  template,
  toast,
} from '@/corekit'
import { FileFlag, type FileAttach, type FileEntry } from '@/services/fileManage'
import { FileRow } from './FileRow'
import { fileKinds } from './filesmanage.model'

/** The library itself, which holds all folders. */
const LIBRARY = 1

/** What a folder of the library holds, or the library itself. */
class FileListPage extends ListComponent.Base<'filesmanage'> {
  /**
   * `unfolded` holds the ID of a single entry, so unfolding one folds the other.
   */
  override state: { isFilterOpen: boolean; unfolded?: number } = { isFilterOpen: false }
  private readonly folder = this.props.match.params
  /**
   * The address of the library has no `fileName`. The title, the parent asked for, the addresses
   * of folders and the service icon depend on this.
   */
  private readonly isLibrary = this.folder.fileName === undefined
  override headerContent = this.folder.fileName ?? '文件'
  override needsSignIn = true
  /**
   * Read once for each page, so a setting that changes later leaves an open page as it is.
   */
  private readonly hasBar = hostSettings.client.showheader
  /** The search field stands there also where the phone draws the bar. */
  override showheader = true

  override componentDidMount() {
    setNavigationTitle(this.headerContent)
    if (this.isLibrary) setEventWithLabel(AppEvents.c_app_homepage_Application_File)
    this.load(1)
  }

  /** Nothing that people do here changes the library. */
  override refresh() {}

  /** The page above has named itself. */
  override onReturn() {
    setNavigationTitle(this.headerContent)
  }

  /**
   * Page 1 takes over the search text and kind as they stand now; higher pages go on with those of
   * page 1. With a search text the model has the parent ignored, so a search isn't bound to this
   * folder.
   */
  override load(PageIndex: number) {
    return this.dispatch({
      type: 'getFilesAction',
      ParentID: this.isLibrary ? LIBRARY : (this.folder.id ?? ''),
      PageIndex,
    })
  }

  /**
   * The text must be in the model before the load, which reads it from there.
   */
  private search(key: string) {
    this.input({ key })
    this.load(1)
  }

  private toggleFilter(isFilterOpen: boolean) {
    this.setState({ isFilterOpen })
  }

  private filter() {
    this.toggleFilter(false)
    this.load(1)
  }

  /**
   * A folder opens. A file without attachments only gives a message, one attachment opens at once,
   * and with several the first tap unfolds them and the next folds them again.
   */
  private tap(entry: FileEntry) {
    const { ID, Attachs: [first, ...others] = [] } = entry
    if (entry.FileFlag === FileFlag.PaperFile) this.openFolder(entry)
    else if (!first) toast.fail('无附件文件', 1)
    else if (others.length) this.setState({ unfolded: this.state.unfolded === ID ? undefined : ID })
    else void this.openFile(first)
  }

  /**
   * Either permission is enough. From the library, folder 12 leads to `fileSubList/12/…`, from
   * within a folder to `12/…`, as the nested routes expect. The name is encoded because a slash in
   * it would split the address.
   */
  private openFolder({ ID, Name, IsControl, IsLook }: FileEntry) {
    if (!IsControl && !IsLook) return toast.fail('无查看权限', 1)
    return this.goTo(`${this.isLibrary ? 'fileSubList/' : ''}${ID}/${encodeURIComponent(Name)}`)
  }

  private openFile({ ID, FileName: name, FilePath: path, Url: url }: FileAttach) {
    return openInPhone({ ID, name, path, url }, address => this.goTo(address))
  }

  /** At the right of the bar; where the phone draws that, they float above the list. */
  private renderActions() {
    // Taken from `asked`, not from the current choice: the dot tells what the list was loaded
    // with, not what is ticked in the drawer.
    const isNarrowed = this.props.state.asked?.kind !== undefined
    return (
      <>
        {!this.isLibrary && <BarIcon name="squares-four" label="服务" onClick={() => this.goTo('/service')} />}
        <BarIcon name="magnifying-glass" label="筛选" dot={isNarrowed} onClick={() => this.toggleFilter(true)} />
      </>
    )
  }

  override renderHeaderRight() {
    return this.renderActions()
  }

  override renderHeader() {
    return (
      <>
        {this.hasBar && super.renderHeader()}
        <SearchBar
          className="file-search"
          placeholder="搜索文件名、文件夹名"
          value={this.props.state.key}
          onChange={key => this.search(key)}
        />
      </>
    )
  }

  override renderItemsContent(entry: FileEntry) {
    return (
      <FileRow
        entry={entry}
        isUnfolded={this.state.unfolded === entry.ID}
        onTap={() => this.tap(entry)}
        onOpen={file => this.openFile(file)}
      />
    )
  }

  override renderBody() {
    return (
      <>
        {this.getListView()}
        {!this.hasBar && <div className="file-actions">{this.renderActions()}</div>}
        {this.renderFilter()}
      </>
    )
  }

  private renderFilter() {
    // The choice in the drawer, which may not be confirmed yet. Choosing and resetting change only
    // this; the list is asked again when `filter` runs.
    const { kind } = this.props.state
    return (
      <ChoiceDrawer
        title="筛选"
        open={this.state.isFilterOpen}
        onClose={() => this.toggleFilter(false)}
        foot={<ResetConfirmBar reset={() => this.input({ kind: undefined })} sureSearch={() => this.filter()} />}
      >
        <List>
          {fileKinds.map(({ label, flag }) => (
            <RadioRow key={label} label={label} checked={kind === flag} onChoose={() => this.input({ kind: flag })} />
          ))}
        </List>
      </ChoiceDrawer>
    )
  }
}

export default template(FileListPage, 'filesmanage')
