import { currentPark } from 'components/park'

/** The catalogue of the headlines in this installation. */
const CATALOGUE = Number(import.meta.env.VITE_HEADLINE_CATALOGUE) || 984771878453499

const firstPage = () => ({ PageIndex: 1, parkID: currentPark().ParkID })

export const headlineQuery = (key: string | undefined) => ({ ...firstPage(), key, CatalogueCode: 'DTZX' })

/** After the park has changed they are asked for by the id of their catalogue. */
export const headlineRefreshQuery = () => ({ ...firstPage(), CatalogueIDs: [CATALOGUE] })
