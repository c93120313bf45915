import { List } from 'antd-mobile'
import { Button, Popup, RadioRow, template, ViewComponent } from '@/corekit'
import './company-setup.css'
import '../home.model'

const KINDS = [
  { value: 1, label: '一般企业' },
  { value: 2, label: '合伙企业' },
]

interface CompanySetupProps {
  open: boolean | undefined
  onClose: () => void
}

/** Asks which kind of company is to be set up, and opens its form. */
class CompanySetupPage extends ViewComponent.Base<'home2', never, CompanySetupProps> {
  private goCompanyOpen() {
    const { radioCheck } = this.props.state
    this.props.onClose()
    this.input({ radioCheck: '' })
    this.goTo(radioCheck === 1 ? 'create/qykb_yb' : 'create/qykb_hh')
  }

  override renderBody() {
    const { open = false, onClose, state } = this.props
    const { radioCheck } = state
    return (
      <Popup open={open} onClose={onClose}>
        <List header="企业开办类型">
          {KINDS.map(({ value, label }) => (
            <RadioRow
              key={value}
              label={label}
              checked={radioCheck === value}
              onChoose={() => this.input({ radioCheck: value })}
            />
          ))}
        </List>
        <div className="company-setup-foot">
          <Button block color="primary" size="large" onClick={() => this.goCompanyOpen()}>
            确定
          </Button>
        </div>
      </Popup>
    )
  }
}

export default template(CompanySetupPage, 'home2')
