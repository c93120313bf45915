/*
 * Completes the application form for an institution. The route gives the institution's id, a
 * company name and the `tagsId` by which the service types are fetched; the picked type is kept as
 * `tag` for checking and sending.
 */
import { PickerRow } from '@/components/form'
import { template, type Id } from '@/corekit'
import { DirectApplyPage } from './DirectApplyPage'
import './marketApply.model'

/** Applies for a service of an institution. */
class MarketApplyPage extends DirectApplyPage {
  override readonly code = 'FWJS'

  override componentDidMount() {
    this.dispatch({ type: 'getCurrentMember' })
    this.loadTypes()
  }

  private loadTypes() {
    this.dispatch({ type: 'GetTagByTagClass', id: this.props.match.params.tagsId ?? '' })
  }

  override send(callback: (id: Id) => void) {
    // This `companyName` is the route's; the one the applicant fills in stands in the state under
    // the same name.
    const { id = '', companyName } = this.props.match.params
    return this.dispatch({
      type: 'commitForm',
      code: this.code,
      BindTableName: 'KXInstitution',
      BindTableID: id,
      names: { 服务类型: this.props.state.tag?.TagName, 公司名称: companyName },
      callback,
    })
  }

  override renderType() {
    const { tags, tag } = this.props.state
    return (
      <PickerRow
        label="服务类型"
        placeholder="请选择服务类型(必选)"
        options={tags}
        value={tag}
        onOpen={() => {
          this.change({})
          // Types that have not come by the time the row is opened are asked for again.
          if (!tags) this.loadTypes()
        }}
        onChange={tag => this.change({ tag })}
      />
    )
  }
}

export default template(MarketApplyPage, 'marketApply')
