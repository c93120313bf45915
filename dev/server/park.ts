/*
 * Answers questions about parks: the list, details, the brief, the catalogues and the park nearest
 * to a position. Apart from the catalogues, which come from constants, the routes read the store,
 * and none changes it. Only the nearest park takes computation, done by distance.
 */
import { paged } from './core/paged'
import { fail, get } from './core/route'
import { CATALOGUES, findCatalogue } from './flow/flows'
import type { Store } from './seed'
import { TRAINING } from './seed/activities'

/** Farther away than this nobody is in a park. */
const NEAR_KM = 50

const KM_PER_DEGREE = 111

/** Good enough within a city. */
function distance({ Longitude, Latitude }: Store['parks'][number], lng: number, lat: number): number {
  // Degrees of longitude shrink towards the poles: at latitude 60 the cosine is 0.5, so one degree
  // east counts as 55.5 km and one degree north as 111 km.
  const east = (Longitude - lng) * Math.cos((lat * Math.PI) / 180)
  return Math.hypot(east, Latitude - lat) * KM_PER_DEGREE
}

/** Catalogues that no form belongs to. */
const RECORDS = [
  TRAINING,
  { ID: 7051, CatalogCode: 'FWGL', CatalogName: '服务机构' },
  { ID: 7052, CatalogCode: 'SERVICEPRODUCT', CatalogName: '服务产品' },
]

export const parkRoutes = [
  get('Park/Index/GetPaged', ({ store, query }) => paged(query, store.parks)),
  get(
    'Park/Catalogue/GetByCode/:id',
    ({ id }) => findCatalogue(id) ?? RECORDS.find(({ CatalogCode }) => CatalogCode === id),
  ),
  get('Park/Catalogue/GetAll', () => CATALOGUES.filter(({ isHidden }) => !isHidden)),

  get('ParkBase/Index/Get/:id', ({ store, id }) => {
    const Park = store.parks.find(({ ID }) => String(ID) === id) ?? fail(404, '园区不存在')
    // ParkBase is undefined for a park without such a record; only an unknown park gives 404.
    return { Park, ParkBase: store.parkBases.find(({ ParkID }) => ParkID === Park.ID) }
  }),
  get('ParkContent/ParkContent/GetParkBrief/:id', ({ store, id }) => ({
    Park: store.parks.find(({ ID }) => String(ID) === id) ?? fail(404, '园区不存在'),
    ParkBase: store.parkBriefs[0],
  })),
  get('ParkBase/Index/GetNearPark', ({ store, query }) => {
    // A missing coordinate becomes NaN, which makes every distance NaN. As NaN < NEAR_KM is false,
    // no park remains, so no separate check is needed.
    const [lng = NaN, lat = NaN] = [query.number('lng'), query.number('lat')]
    const [nearest] = store.parks
      .map(park => ({ park, km: distance(park, lng, lat) }))
      .filter(({ km }) => km < NEAR_KM)
      .sort((a, b) => a.km - b.km)
    // With no park in range nearest is undefined, and so is the answer.
    return nearest && { ParkID: nearest.park.ID, ParkName: nearest.park.ParkName }
  }),
]
