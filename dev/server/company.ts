/*
 * Looks up a company by its ID and answers with its stored name and registration details that are
 * fixed in the code.
 */
import { fail, get } from './core/route'

export const companyRoutes = [
  get('Company/CompanyIndex/Get/:id', ({ store, id }) => {
    const { CustomerName } = store.companies.find(({ ID }) => String(ID) === id) ?? fail(404, '企业不存在')
    return {
      CustomerName,
      Company: {
        RegistDate: '2018-06-12T00:00:00',
        RegisteredAddress: '广东省深圳市南山区滨湖路88号A座',
        IndustryCategory: '软件和信息技术服务业',
      },
    }
  }),
]
