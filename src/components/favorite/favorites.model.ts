/*
 * Two models for the person's favourites: one pages through them and removes single ones, the
 * other holds their number. Both first await `user/getCurrentUser` and then read the id from the
 * `user` model, since the requests are made for that id.
 */
import { app, type PagedResult, type PageRequest } from '@/corekit'
import type { TableBinding } from '@/services/file'
import { globalService, type Favorite } from '@/services/global'
import { interactiveFollowService } from '@/services/interactive'

/** All that the signed-in person keeps. */
const favorites = app.model({
  namespace: 'favorites',
  state: {} as PagedResult<Favorite> & {
    /** The chosen kind and what it is called. */
    BindTableName?: string
    TagName?: string
    /** Search text. */
    Key?: string
  },
  effects: {
    async getUserFollow({ params, pages }: { params: PageRequest; pages?: number }, fx) {
      await fx.put({ type: 'user/getCurrentUser' })
      const InputerId = fx.select('user')?.ID
      // Without an id the page is an empty object, and the service isn't asked.
      await fx.page(async () => (InputerId ? globalService.getUserFollow({ ...params, InputerId }) : {}), { pages })
    },
    // Leaves the list as it is and passes on the result, true or false; the caller decides what
    // happens to the row.
    async unFollow({ data, callback }: { data: TableBinding; callback: (isRemoved: boolean) => void }) {
      callback(await interactiveFollowService.unFollow(data))
    },
  },
})

/** How many records the signed-in person keeps. */
const favoritesCount = app.model({
  namespace: 'favoritesCount',
  state: {} as { userFollowCound?: number },
  effects: {
    async getUserFollowCount(_, fx) {
      await fx.put({ type: 'user/getCurrentUser' })
      const InputerId = fx.select('user')?.ID
      // Without a user the former count stays untouched.
      if (!InputerId) return
      fx.input({ userFollowCound: await globalService.getUserFollowCount({ InputerId }) })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    favorites: typeof favorites
    favoritesCount: typeof favoritesCount
  }
}
