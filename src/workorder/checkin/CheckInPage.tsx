/*
 * Collects a move-in application and posts it as one project. Typing goes into the checkIn model's
 * state through field() and change(), and the render methods draw each card from that state, which
 * arrives as props.state. On mounting, the model is asked for the picker options and for the
 * person's own name and phone. The rules check what must be filled in, and send() lets the model
 * turn the state into the request. Page state holds nothing but whether the indicator dialog is
 * open.
 */
import { List } from 'antd-mobile'
import { ImageUpload } from '@/components/attach'
import { buildTagTree, PickerRow, RequestFormPage, type Check } from '@/components/form'
import { Icon } from '@/components/icon/Icon'
import { TrackingEvents } from '@/components/tracking'
import {
  DatePicker,
  formatDate,
  InputRow,
  Picker,
  Row,
  setEventWithLabel,
  SwipeRow,
  SwitchRow,
  template,
  TextAreaRow,
  Validators,
  type Id,
} from '@/corekit'
import './checkIn.model'
import { DICTIONARIES, INSTITUTION, type Indicator } from './checkIn.model'
import './checkin.css'
import { IndicatorDialog } from './IndicatorDialog'

/**
 * Handed to the picture upload as its limit on the number of files.
 */
const MOST_PICTURES = 9

/**
 * The long-text fields that renderText can bind. Each is a string in the form; a tag or a list
 * could not go through it.
 */
type TextKey = 'createManSummary' | 'productFeature' | 'marketSize' | 'investMainName'

/** A project asks to move into the park. */
class CheckInPage extends RequestFormPage<'checkIn'> {
  override headerContent = '入驻申请'
  override sentEvent = TrackingEvents.submitCheckinApplication
  override state = { isAdding: false }

  /**
   * initPage starts two independent loads. The contact is fetched over the network, so it may
   * arrive after typing has begun; the model therefore fills in name and phone just where they are
   * still empty.
   */
  override componentDidMount() {
    this.dispatch({ type: 'initPage' })
    setEventWithLabel(TrackingEvents.checkinApplicationsBrowse)
  }

  /**
   * The form needs nothing from the server to be drawn. Until the tags have arrived, optionsOf
   * gives undefined and the pickers have no options.
   */
  override hasContent() {
    return true
  }

  override ownRequests() {
    return { path: 'myCheckIn' }
  }

  /**
   * Each row is a value, the label that names it, and the validators it has to pass. The order
   * follows the page from top to bottom. Industry, state, area, indicators and financing are not
   * listed here, so an application can go out without them.
   */
  override rules(): Check[] {
    const form = this.props.state
    return [
      [form.projectName, '项目名称', Validators.required],
      [form.companyName, '公司名称', Validators.required],
      [form.linkManName, '联系人姓名', Validators.required],
      [form.linkManPhone, '联系人手机号', Validators.required, Validators.cellphone],
      [form.createManName, '创始人姓名', Validators.required],
      [form.positions, '创始人职位', Validators.required],
      [form.createManSummary, '创始人主要履历', Validators.required],
      [form.productFeature, '产品亮点', Validators.required],
      [form.marketSize, '市场规模', Validators.required],
    ]
  }

  /**
   * The callback gets the ID of the new project, and is not called if the post fails, because the
   * model awaits the answer first.
   */
  override send(callback: (id: Id) => void) {
    return this.dispatch({ type: 'commitForm', callback })
  }

  /**
   * Goes from a short name to the tag class and then to its tags: 'positions' becomes
   * 'Contact/ContactType', which is the key in state.tags. A new picker needs an entry in
   * DICTIONARIES, since the model requests exactly those classes.
   */
  private optionsOf(dictionary: keyof typeof DICTIONARIES) {
    return this.props.state.tags?.[DICTIONARIES[dictionary]]
  }

  /**
   * The placeholder marks the field as required unless another is passed: '市场规模' alone gives
   * "请输入市场规模(必填)", while passing '机构名称' as the third argument gives "请输入机构名称" for a field that the
   * rules do not check.
   */
  private renderText(label: string, key: TextKey, placeholder = `${label}(必填)`) {
    return <TextAreaRow grows rows={2} label={label} placeholder={`请输入${placeholder}`} {...this.field(key)} />
  }

  override renderBody() {
    return (
      <>
        {this.renderProject()}
        <List mode="card" header="联系人信息">
          <InputRow label="姓名" placeholder="请输入姓名(必填)" {...this.field('linkManName')} />
          <InputRow label="手机号码" type="phone" placeholder="请输入手机号码(必填)" {...this.field('linkManPhone')} />
        </List>
        <List mode="card" header="创始人信息">
          <InputRow label="姓名" placeholder="请输入姓名(必填)" {...this.field('createManName')} />
          <PickerRow
            isMultiselect
            required={false}
            label="职位"
            placeholder="请选择职位(必选)"
            options={this.optionsOf('positions')}
            onOpen={() => this.openChoice()}
            value={this.props.state.positions}
            onChange={positions => this.change({ positions })}
          />
          {this.renderText('主要履历', 'createManSummary')}
        </List>
        <List mode="card" header="产品信息">
          {this.renderText('产品亮点', 'productFeature')}
          {this.renderText('市场规模', 'marketSize')}
        </List>
        {this.renderIndicators()}
        {this.renderFinancing()}
      </>
    )
  }

  /**
   * The chosen area is kept as strings because the model splits every value at its comma and takes
   * the second part: '1,甲省' and '2,乙市' are sent as "甲省-乙市". The pictures are filed under the table
   * name KXProject, which the detail page uses to find them again.
   */
  private renderProject() {
    const { industries, yxztTag, area } = this.props.state
    return (
      <List mode="card" header="基本信息">
        <InputRow label="项目名称" placeholder="请输入项目名称(必填)" {...this.field('projectName')} />
        <PickerRow
          isMultiselect
          required={false}
          label="项目行业"
          placeholder="请选择项目行业"
          options={this.optionsOf('industries')}
          onOpen={() => this.openChoice()}
          value={industries}
          onChange={industries => this.change({ industries })}
        />
        <PickerRow
          label="运营状态"
          placeholder="请选择运营状态"
          options={this.optionsOf('states')}
          onOpen={() => this.openChoice()}
          value={yxztTag}
          onChange={yxztTag => this.change({ yxztTag })}
        />
        <InputRow label="公司名称" placeholder="请输入公司名称(必填)" {...this.field('companyName')} />
        <Picker
          title="选择地区"
          options={buildTagTree(this.optionsOf('areas') ?? [])}
          value={area}
          onOk={area => this.change({ area: area.map(String) })}
        >
          {trigger => <Row label="服务城市" placeholder="请选择服务城市" {...trigger} />}
        </Picker>
        <InputRow label="一句话介绍" placeholder="请输入一句话介绍" {...this.field('abstract')} />
        <InputRow label="招商负责人" placeholder="请输入招商负责人" {...this.field('zsfuzheren')} />
        <Row label="项目图标" top>
          <ImageUpload
            tableName="KXProject"
            customType={0}
            fileNumLimit={MOST_PICTURES}
            fileSuccess={() => this.change({})}
          />
        </Row>
      </List>
    )
  }

  /**
   * The dialog hands over a finished indicator, which is appended by building a new array, so the
   * one in the state is left unmodified.
   */
  private renderIndicators() {
    const { productIndex } = this.props.state
    const toggle = (isAdding: boolean) => this.setState({ isAdding })
    return (
      <>
        <List mode="card" header="产品指标">
          {productIndex.map((indicator, index) => this.renderIndicator(indicator, index))}
          <Row
            className="check-in-add"
            icon={<Icon name="smalladd" size={20} />}
            label="点击添加指标"
            arrow={false}
            onClick={() => toggle(true)}
          />
        </List>
        <IndicatorDialog
          open={this.state.isAdding}
          onClose={() => toggle(false)}
          onAdd={indicator => this.change({ productIndex: [...productIndex, indicator] })}
        />
      </>
    )
  }

  /**
   * Rows are removed by position, as two indicators may bear the same title. The key joins
   * position and title: when the first of A and B goes, B changes from "1 B" to "0 B" and is
   * mounted anew instead of taking over the swiped-open row of A. Dates are kept with slashes and
   * shown with dashes, 2024/05/01 as 2024-05-01.
   */
  private renderIndicator({ Title, Count, Date }: Indicator, index: number) {
    const remove = () => this.dispatch({ type: 'removeProductIndex', index })
    return (
      <SwipeRow key={`${index} ${Title}`} actions={[{ text: '删除', danger: true, onTap: remove }]}>
        <div className="check-in-indicator">
          <span>{Title}</span>
          <b>{Count}</b>
          <time>{Date.replaceAll('/', '-')}</time>
        </div>
      </SwipeRow>
    )
  }

  /**
   * Switching financing off hides the fields but leaves their values in the state, so they come
   * back when it is switched on again. The request sends null for the financing records while it
   * is off. Likewise the institution's name is shown, and sent, just while the chosen investor is
   * INSTITUTION.
   */
  private renderFinancing() {
    const { isFinance, financeLastDate, tzztTag } = this.props.state
    return (
      <List mode="card" header="融资信息">
        <SwitchRow label="是否融资" checked={isFinance} onChange={isFinance => this.change({ isFinance })} />
        {isFinance && (
          <>
            <InputRow label="融资金额" type="decimal" placeholder="请输入融资金额" {...this.field('financeNum')} />
            <DatePicker
              title="选择日期"
              value={financeLastDate}
              onOk={day => this.change({ financeLastDate: formatDate(day) })}
            >
              {trigger => <Row label="最后融资日" placeholder="最后融资日期" {...trigger} />}
            </DatePicker>
            <PickerRow
              label="投资主体"
              placeholder="请选择投资主体"
              options={this.optionsOf('investors')}
              onOpen={() => this.openChoice()}
              value={tzztTag}
              onChange={tzztTag => this.change({ tzztTag })}
            />
            {tzztTag?.TagName === INSTITUTION && this.renderText('机构名称', 'investMainName', '机构名称')}
          </>
        )}
      </List>
    )
  }
}

/**
 * The second argument is the model's namespace and must match the one that the class is typed
 * with.
 */
export default template(CheckInPage, 'checkIn')
