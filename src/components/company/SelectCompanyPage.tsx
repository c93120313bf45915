import { template } from '@/corekit'
import type { Customer } from '@/services/customer'
import { ChoicePage } from '../form'
import './selectCompany.model'

interface Options {
  /** Leaves out the companies with which the person has a certification already. */
  filterMyConpany?: boolean
}

/** Chooses a company of the current park. */
class SelectCompanyPage extends ChoicePage<'selectCompany', Customer, Options> {
  override headerContent = '选择企业'

  override load(index: number) {
    return this.dispatch({ type: 'getCustomer', index, filterMyConpany: this.props.filterMyConpany })
  }

  override nameOf({ CustomerName }: Customer) {
    return CustomerName
  }
}

export default template(SelectCompanyPage, 'selectCompany')
