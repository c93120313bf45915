import { NoData } from '@/corekit'

/** For somebody who acts for no institution, or not for the one in the address. */
export const NoInstitution = () => <NoData text="您还没有通过审核的服务机构，暂时不能发布产品" />
