/*
 * Holds one flag for the record on show and changes it through the follow service. `isFollow` has
 * to be dispatched for each new record, because the state doesn't say to which record the flag
 * belongs.
 */
import { app, isAuth } from '@/corekit'
import type { TableBinding } from '@/services/file'
import { FollowType, interactiveFollowService, type FollowRequest } from '@/services/interactive'

type Callback = (message: string) => void

/** Whether the person keeps the record that a page shows. */
const model = app.model({
  namespace: 'favoritesButton',
  state: { isFollow: false },
  effects: {
    async isFollow({ BindTableName, BindTableID }: TableBinding, fx) {
      const query = { BindTableName, BindTableID, FollowType: FollowType.Favorite }
      // Signed out, the answer is false without a request.
      const isFollow = isAuth() && (await interactiveFollowService.isFollow(query))
      fx.input({ isFollow })
    },
    async followActivity({ callsuccess, ...record }: FollowRequest & { callsuccess: Callback }, fx) {
      const { BindTableName, BindTableID, Title, BindTableValue } = record
      // A refusal ends here, before the flag and the callback, so neither reports a favourite that
      // wasn't saved.
      if (!(await interactiveFollowService.follow({ BindTableName, BindTableID, Title, BindTableValue }))) return
      fx.input({ isFollow: true })
      callsuccess('收藏成功')
    },
    async unFollow({ BindTableName, BindTableID, callsuccess }: TableBinding & { callsuccess: Callback }, fx) {
      // The same order as above: service first, then the flag, then the message.
      if (!(await interactiveFollowService.unFollow({ BindTableName, BindTableID }))) return
      fx.input({ isFollow: false })
      callsuccess('取消收藏成功')
    },
  },
})

declare module '@/corekit' {
  interface Models {
    favoritesButton: typeof model
  }
}
