import { dialPrompt } from '@/components/dialPrompt'
import { toast, type Id } from '@/corekit'
import { institutionService } from '@/services/institution'
import { operationOperationService } from '@/services/operation'
import { serviceProductService } from '@/services/serviceProduct'
import type { MarketTable } from './pictures'

const KINDS = {
  KXInstitution: { service: institutionService, ViewName: '服务机构咨询', ViewCode: 'Institution_Consult' },
  KXServiceProduct: { service: serviceProductService, ViewName: '服务产品咨询', ViewCode: 'ServiceProduct_Consult' },
} as const

/** Asks whether to call, if there is a number. */
export function offerCall(number: string | undefined): void {
  if (number) dialPrompt(number)
  else toast.info('暂无联系电话')
}

/** Counts that somebody wants to ask about a record, whether or not the person then calls. */
export async function countConsultation(bindTableName: MarketTable, bindTableID: Id): Promise<void> {
  const { service, ...view } = KINDS[bindTableName]
  await service.chagePopularity(bindTableID)
  await operationOperationService.addAnalysis({ bindTableID, bindTableName, ...view })
}
