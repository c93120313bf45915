/*
 * Renders a sample page of the controls that take input: text fields, pickers, pictures, radio and
 * check rows, steppers and switches. The values live in the page's state and go down to the
 * controls as props; a control reports a change, the page stores it and renders again. Fields of
 * the form share one object, which `put` updates piece by piece and the buttons at the top swap as
 * a whole for `FILLED` or `EMPTY`. The remaining controls have state fields of their own, which
 * those buttons leave alone.
 */
import { List, Stepper } from 'antd-mobile'
import { createRef } from 'react'
import { BarButton } from '@/components/bar/BarButton'
import {
  Button,
  Checkbox,
  CheckRow,
  Countdown,
  DatePicker,
  formatDate,
  InputRow,
  Picker,
  PicturePicker,
  RadioRow,
  Row,
  SearchBar,
  SwitchRow,
  template,
  TextAreaRow,
  toast,
  ViewComponent,
  type InputRowRef,
  type PickedPicture,
  type StartCountdown,
} from '@/corekit'
import { areas, kinds, services } from './controlData'

/**
 * Sets the type of the form as well, so a field added here can be passed to `put`. Dates are kept
 * as text, and each entry of `city` joins a code and a name with a comma.
 */
const FILLED = {
  name: '欧阳慕容晓岚',
  mobile: '13800138000',
  company: '青屿澄衡数字科技（集团）股份有限公司杭州分公司',
  area: '1280.5',
  password: 'qingyu2026',
  kind: [7] as number[],
  city: ['33,浙江省', '3301,杭州市'],
  day: '2026-12-31',
  time: '09:30',
  month: '2026-12',
  text: '三楼东侧茶水间的水龙头关不紧，地面已经积水。<br/>请尽快安排师傅过来，谢谢！',
}
/**
 * Serves as the initial form and again for 清空, so it must never be changed in place; `put`
 * therefore works on a copy.
 */
const EMPTY: Partial<typeof FILLED> = {}

/** Everything to type in and to choose from, empty or filled. */
class ControlsPage extends ViewComponent.Base {
  override headerContent = '控件：输入'
  /**
   * `checked` and `chosen` hold indexes into `services`, not names, so the order of that list
   * matters. `key` goes back to null on cancelling, which keeps that apart from an empty search
   * text.
   */
  override state = {
    form: EMPTY,
    key: null as string | null,
    code: '',
    files: [] as PickedPicture[],
    checked: [1],
    chosen: 0,
    isNotified: true,
    isAgreed: false,
    count: 8,
    isMonthOpen: false,
  }
  private readonly mobile = createRef<InputRowRef>()

  /**
   * `setState` merges only the top level of the state, so the old form is spread in first;
   * otherwise a change of `area` would drop `name`. A field passed as undefined overwrites the old
   * value, which is how 清除 empties the time. Fields that change together belong in one call, since
   * two calls before the next render would both start from the same form.
   */
  put(form: typeof EMPTY) {
    this.setState({ form: { ...this.state.form, ...form } })
  }

  sendCode(begin: StartCountdown) {
    // Returning before `begin` keeps the countdown from starting, and the focus goes to the field
    // that needs filling.
    if (!this.state.form.mobile) {
      toast.fail('手机号码不能为空', 1)
      this.mobile.current?.focus()
      return
    }
    // `begin` starts the countdown and hands back the function that ends it early. A number ending
    // in 1 shows that case: 13800138001 stops after two seconds, while 13800138000 from `FILLED`
    // runs on.
    const stop = begin()
    if (this.state.form.mobile.endsWith('1')) setTimeout(stop, 2000)
  }

  override renderHeaderRight() {
    return <BarButton onClick={() => this.goTo('display')}>展示</BarButton>
  }

  /**
   * 填好 and 清空 replace the form instead of merging into it, so anything typed before is gone.
   */
  override renderBody() {
    const { key } = this.state
    return (
      <>
        <div style={{ padding: '8px 16px', background: 'var(--card)' }}>
          <SearchBar
            value={key}
            maxLength={15}
            placeholder="请输入政策标题关键字查询"
            onChange={key => this.setState({ key })}
            onSubmit={key => toast.info(`搜索“${key}”`, 1)}
            onCancel={() => this.setState({ key: null })}
          />
        </div>
        <div style={{ display: 'flex', gap: 12, padding: '12px 16px 0' }}>
          <Button size="small" onClick={() => this.setState({ form: FILLED })}>
            填好
          </Button>
          <Button size="small" onClick={() => this.setState({ form: EMPTY })}>
            清空
          </Button>
          <Button size="small" onClick={() => this.mobile.current?.focus()}>
            到手机号码
          </Button>
        </div>
        {this.renderInputs()}
        {this.renderPickers()}
        {this.renderText()}
        {this.renderChoices()}
      </>
    )
  }

  /**
   * `form.company` feeds two rows: what is typed into 公司名称 also appears in 受访企业, which takes taps
   * instead of typing. The code is stored outside the form. The arrow function around `sendCode`
   * keeps `this` bound to the page.
   */
  renderInputs() {
    const { form, code } = this.state
    return (
      <List mode="card" header="联系人信息">
        <InputRow
          label="姓名"
          required
          placeholder="请输入姓名(必填)"
          value={form.name}
          onChange={name => this.put({ name })}
        />
        <InputRow
          ref={this.mobile}
          label="手机号码"
          required
          type="phone"
          placeholder="请输入手机号码(必填)"
          value={form.mobile}
          onChange={mobile => this.put({ mobile })}
        />
        <InputRow
          label="验证码"
          type="digits"
          maxLength={4}
          placeholder="请输入"
          value={code}
          onChange={code => this.setState({ code })}
          extra={<Countdown content="获取验证码" start={begin => this.sendCode(begin)} />}
        />
        <InputRow
          label="登录密码"
          type="password"
          placeholder="6-20位数字或字母"
          value={form.password}
          onChange={password => this.put({ password })}
        />
        <InputRow
          label="公司名称"
          placeholder="请输入公司名称"
          value={form.company}
          onChange={company => this.put({ company })}
        />
        <InputRow
          label="预计使用办公面积"
          type="decimal"
          placeholder="请输入"
          extra="平方米"
          value={form.area}
          onChange={area => this.put({ area })}
        />
        <InputRow label="国家和地区" value="中国大陆 +86" disabled />
        <InputRow
          label="受访企业"
          placeholder="请选择企业"
          value={form.company}
          typing={false}
          onClick={() => toast.info('打开企业列表', 1)}
        />
      </List>
    )
  }

  /**
   * Each picker with a child passes it `trigger`, the props that tie the row to the picker. The
   * date pickers hand over a date that `formatDate` turns into the text kept in the form, such as
   * 09:30 for `hh:mm` or 2026-12 for `yyyy-MM`. The month picker has no child: its row sets
   * `isMonthOpen`, and `onClose` must reset it, or the picker would be told to stay open. The
   * picker for 开始时间 stores nothing.
   */
  renderPickers() {
    const { form, isMonthOpen } = this.state
    return (
      <List mode="card" header="基本信息">
        <Picker title="选择报修类型" options={kinds} value={form.kind} onOk={kind => this.put({ kind })}>
          {trigger => <Row label="报修类型" required placeholder="请选择报修类型(必选)" {...trigger} />}
        </Picker>
        <Picker title="选择地区" options={areas} value={form.city} onOk={city => this.put({ city })}>
          {trigger => <Row label="服务城市" placeholder="请选择服务城市" {...trigger} />}
        </Picker>
        <DatePicker title="选择日期" min={new Date()} value={form.day} onOk={day => this.put({ day: formatDate(day) })}>
          {trigger => <Row label="到访日期" placeholder="请选择到访日期(必选)" {...trigger} />}
        </DatePicker>
        <DatePicker
          mode="time"
          title="选择时间"
          value={form.time}
          onOk={time => this.put({ time: formatDate(time, 'hh:mm') })}
          dismissText="清除"
          onDismiss={() => this.put({ time: undefined })}
        >
          {trigger => <Row label="到访时间" placeholder="请选择到访时间(必选)" {...trigger} />}
        </DatePicker>
        <DatePicker
          mode="datetime"
          title="选择开始时间"
          min="2026-01-31 10:20"
          max="2027-03-02 12:30"
          onOk={() => undefined}
        >
          {trigger => <Row label="开始时间" placeholder="请选择" {...trigger} />}
        </DatePicker>
        <Row
          label="结算月份"
          value={form.month}
          placeholder="由页面打开"
          onClick={() => this.setState({ isMonthOpen: true })}
        />
        <DatePicker
          mode="month"
          title="选择月份"
          value={form.month}
          open={isMonthOpen}
          onClose={() => this.setState({ isMonthOpen: false })}
          onOk={month => this.put({ month: formatDate(month, 'yyyy-MM') })}
        />
        <Picker title="选择园区" options={kinds} value={[7]} disabled onOk={() => undefined}>
          {trigger => <Row label="所在园区" {...trigger} />}
        </Picker>
      </List>
    )
  }

  /**
   * Both text areas show `form.text`, so the one for reading follows the other as it is typed.
   * With eight pictures `canAdd` is still true; the ninth turns it off.
   */
  renderText() {
    const { form, files } = this.state
    return (
      <>
        <List mode="card" header="问题描述">
          <TextAreaRow
            placeholder="请描述您遇到的问题"
            maxLength={200}
            value={form.text}
            onChange={text => this.put({ text })}
          />
          <Row label="现场图片" description="最多9张，每张不超过12M">
            <PicturePicker
              files={files}
              multiple
              canAdd={files.length < 9}
              onChange={files => this.setState({ files })}
              onImageClick={index => toast.info(`第${index + 1}张`, 1)}
            />
          </Row>
        </List>
        <List mode="card">
          <TextAreaRow label="办理意见" value={form.text} typing={false} grows rows={1} placeholder="暂无意见" />
        </List>
      </>
    )
  }

  /**
   * Index 3 is disabled in both lists. Ticking appends and unticking filters, so [1] becomes [1,
   * 2] and then [2]; the array keeps the order of ticking, not that of the list. The stepper for
   * 茶歇 ignores its changes, so its value prop remains 2.
   */
  renderChoices() {
    const { checked, chosen, isNotified, isAgreed, count } = this.state
    return (
      <>
        <List mode="card" header="问题类型">
          {services.map(({ name, hint }, i) => (
            <RadioRow
              key={name}
              label={name}
              description={hint}
              disabled={i === 3}
              checked={i === chosen}
              onChoose={() => this.setState({ chosen: i })}
            />
          ))}
        </List>
        <List mode="card" header="报修物品">
          {services.map(({ name }, i) => (
            <CheckRow
              key={name}
              label={name}
              disabled={i === 3}
              checked={checked.includes(i)}
              onChange={isOn => this.setState({ checked: isOn ? [...checked, i] : checked.filter(each => each !== i) })}
            />
          ))}
        </List>
        <List mode="card" header="可选服务">
          <Row
            label="桌签制作"
            description="5元/个"
            extra={<Stepper min={0} max={12} value={count} onChange={count => this.setState({ count })} />}
          />
          <Row label="茶歇" description="数量被拒绝" extra={<Stepper min={0} value={2} onChange={() => undefined} />} />
          <SwitchRow
            label="消息通知"
            description="关闭后将收不到园区的服务提醒"
            checked={isNotified}
            onChange={isNotified => this.setState({ isNotified })}
          />
          <SwitchRow label="手势密码" checked disabled onChange={() => undefined} />
        </List>
        <div style={{ padding: '4px 16px 24px' }}>
          <Checkbox checked={isAgreed} onChange={isAgreed => this.setState({ isAgreed })}>
            我已阅读并同意<a onClick={() => toast.info('用户协议', 1)}>《用户协议》</a>及
            <a onClick={() => toast.info('隐私政策', 1)}>《隐私政策》</a>
          </Checkbox>
        </div>
      </>
    )
  }

  /**
   * The button follows the checkbox at the end of `renderChoices`: both read `isAgreed`, which
   * starts as false, so the button starts disabled.
   */
  override renderFooter() {
    return (
      <div style={{ padding: '8px 16px', background: 'var(--card)' }}>
        <Button block color="primary" size="large" disabled={!this.state.isAgreed}>
          确认提交
        </Button>
      </div>
    )
  }
}

export default template(ControlsPage)
