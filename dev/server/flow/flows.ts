/*
 * Ties each catalogue entry to its flow and derives two lists from that one table. CATALOGUES is
 * what codes and CatalogueIDs are looked up in, and it leads on to a flow by its FlowID; FLOWS
 * holds the definitions that stored states are resolved against. A new kind of application needs
 * one row here, and both lists follow.
 */
import type { Definition } from './definition'
import { generalCompany, partnership } from './forms/company'
import { feedback } from './forms/feedback'
import { leave } from './forms/leave'
import { enrolment, institutionService, plainInstitutionService, product } from './forms/market'
import { companySoho, moveIn, personalSoho } from './forms/moveIn'
import { repair } from './forms/repair'
import { complaint, demand, parking, policyQuestion, question, report, viewing } from './forms/requests'
import { plainVisit, visitByGuest, visitByHost } from './forms/visit'

/**
 * The catalogue's id and the flow's own FlowID are separate numbers. Codes have to differ in more
 * than their case, since findCatalogue ignores it and returns the first match.
 */
type Entry = [id: number, code: string, flow: Definition, isHidden?: boolean]

/** Each kind of application with the flow that it goes through. The app knows the three long ids. */
const ENTRIES: Entry[] = [
  [7001, 'ruzsq', moveIn],
  [7002, 'YJFK', feedback],
  [7003, 'qykb_hh', partnership],
  [7004, 'qykb_yb', generalCompany],
  [7005, 'WYBX', repair],
  [7006, 'WYTS', complaint],
  [7007, 'XQTB', demand],
  [7008, 'TCWSQ', parking],
  [7009, 'YYKF', viewing],
  [7010, 'YQZX', question],
  [7011, 'FKYY', plainVisit],
  [7012, 'FKYY_fk', visitByGuest],
  [7013, 'FKYY_sfz', visitByHost],
  [7014, 'fuwcp', product],
  [7015, 'qjsq', leave],
  [7016, 'zczx', policyQuestion],
  [7017, 'fuwsl', institutionService],
  [7018, 'FWJS', plainInstitutionService],
  [7019, 'fwjgrz', enrolment],
  [2512157291839507, 'soho', companySoho, true],
  [2576017197629508, 'SOHOPERSONAL', personalSoho, true],
  [2492256611205186, 'XXTB', report, true],
]

/**
 * The name comes from the flow, so a catalogue and its flow can't differ in it. Entries without
 * the fourth value are visible.
 */
export const CATALOGUES = ENTRIES.map(([ID, CatalogCode, { FlowID, FlowName }, isHidden = false]) => {
  return { ID, CatalogCode, CatalogName: FlowName, Layer: 1, FlowID, isHidden }
})

/** Some callers write a code in other letters than the park does. */
export const findCatalogue = (code: string) =>
  CATALOGUES.find(({ CatalogCode }) => CatalogCode.toLowerCase() === code.toLowerCase())

/**
 * States keep only a FlowID and find their definition here, so removing a row leaves its stored
 * states without a flow.
 */
export const FLOWS = ENTRIES.map(([, , flow]) => flow)
