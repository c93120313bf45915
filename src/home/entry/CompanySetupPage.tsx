/*
 * Asks in a popup for the kind of company and then opens the form whose code was chosen.
 */
import { List } from 'antd-mobile'
import { Button, Popup, RadioRow, template, ViewComponent } from '@/corekit'
import './company-setup.css'

const KINDS = [
  { code: 'qykb_yb', label: '一般企业' },
  { code: 'qykb_hh', label: '合伙企业' },
] as const

interface CompanySetupProps {
  /**
   * The parent owns this: the popup does not close itself but calls onClose.
   */
  open: boolean
  onClose: () => void
}

/** Asks which kind of company is to be set up, and opens its form. */
class CompanySetupPage extends ViewComponent.Base<never, never, CompanySetupProps> {
  override state = { chosen: '' }

  private goCompanyOpen() {
    this.props.onClose()
    this.setState({ chosen: '' })
    // React batches the setState above during a click, so chosen still holds the choice here:
    // 'qykb_yb' leads to create/qykb_yb. With nothing chosen the path is create/qykb_hh.
    this.goTo(`create/${this.state.chosen || 'qykb_hh'}`)
  }

  override renderBody() {
    const { open, onClose } = this.props
    return (
      <Popup open={open} onClose={onClose}>
        <List header="企业开办类型">
          {KINDS.map(({ code, label }) => (
            <RadioRow
              key={code}
              label={label}
              checked={this.state.chosen === code}
              onChoose={() => this.setState({ chosen: code })}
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

export default template(CompanySetupPage)
