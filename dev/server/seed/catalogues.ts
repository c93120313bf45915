import type { Catalogue } from '../../../src/services/park'

/** A kind of application with the flow that it goes through. */
interface StoredCatalogue extends Catalogue {
  CatalogCode: string
  FlowID?: number
}

type Entry = [id: number, code: string, name: string, flow?: number]

const CATALOGUES: Entry[] = [
  [7001, 'ruzsq', '入驻申请'],
  [7002, 'YJFK', '意见反馈'],
  [7003, 'qykb_hh', '企业开办', 103],
]

export const seedCatalogues = () => ({
  catalogues: CATALOGUES.map(([ID, CatalogCode, CatalogName, FlowID]): StoredCatalogue => {
    return { ID, CatalogCode, CatalogName, Layer: 1, FlowID }
  }),
})
