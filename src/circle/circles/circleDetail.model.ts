import { readIfThere } from '@/components/readIfThere'
import { app } from '@/corekit'
import { circleService, type Circle } from '@/services/circle'
import { contactService, type Contact } from '@/services/contact'
import { isNoPicture, pictureHttpService } from '@/services/file'
import { followEffects } from '../follow'
import { membershipEffects } from '../membership'
import { loadPosts, type PostList } from '../post/postList'
import '@/session/user.model'

interface CircleDetail extends PostList {
  /** The opened circle. */
  id?: string
  /** Null if it was closed. */
  circleDetail?: Circle | null
  circleContact?: Contact[]
  /** Path of its picture; empty where it has none. */
  cover?: string
}

/** So many members are read at once. */
const ALL_MEMBERS = 999

export async function readMembers(id: number | string): Promise<Contact[]> {
  const query = { BindTableName: 'STDCircle', BindTableIDs: [id], PageSize: ALL_MEMBERS }
  const { Items } = (await contactService.getContactWithImg(query)) ?? {}
  return Items || []
}

/** The server's own mark counts too: very large circles have more members than are read. */
export const isMember = (
  circle: Circle | null | undefined,
  members: readonly Contact[] = [],
  accountID?: number,
): boolean =>
  circle?.IsCircleMember === true ||
  (accountID !== undefined && members.some(({ InputerID }) => InputerID === accountID))

/** One circle with its members and posts. */
const model = app.model({
  namespace: 'circleDetail',
  state: {} as CircleDetail,
  effects: {
    ...followEffects,
    ...membershipEffects,
    async initPage({ id }: { id: string }, fx) {
      fx.input({ id })
      fx.put({ type: 'user/getCurrentUser' })
      fx.put({ type: 'getCircleData' })
      fx.put({ type: 'getCircleContact' })
      fx.put({ type: 'getCover', fail: () => fx.input({ cover: '' }) })
      await fx.put({ type: 'getCircleTopic', PageIndex: 1 })
    },
    async getCircleData(_, fx) {
      fx.input({ circleDetail: await readIfThere(circleService.get(fx.state.id!)) })
    },
    async getCircleContact(_, fx) {
      fx.input({ circleContact: await readMembers(fx.state.id!) })
    },
    async getCover(_, fx) {
      const query = { BindTableName: 'STDCircle', BindTableID: fx.state.id!, FileUsage: 1, FileWidth: 320 }
      const cover = await pictureHttpService.getPictureUrl(query)
      fx.input({ cover: isNoPicture(cover) ? '' : cover })
    },
    /** The person has joined or left. That counts until circle and members have been read anew. */
    noteMembership({ isMember }: { isMember: boolean }, fx) {
      const { circleDetail, circleContact = [] } = fx.state
      const ID = fx.select('user')?.ID
      fx.input({
        circleDetail: circleDetail && { ...circleDetail, IsCircleMember: isMember },
        circleContact: circleContact.filter(({ InputerID }) => InputerID !== ID),
      })
    },
    async getCircleTopic({ PageIndex, pages }: { PageIndex: number; pages?: number }, fx) {
      const query = { PageIndex, PageSize: 10, IsParkAccount: false, BindTableID: fx.state.id, BindTableValid: true }
      await loadPosts(fx, query, pages)
    },
    /** Loads anew all posts that are shown. */
    async getCircleTopicTwo(_, fx) {
      await fx.put({ type: 'getCircleTopic', PageIndex: 1, pages: fx.state.CurrentPage })
    },
    async addPostView({ id }: { id: string }) {
      // Nobody waits for the count.
      await circleService.PostViews(id).catch(() => undefined)
    },
  },
})

declare module '@/corekit' {
  interface Models {
    circleDetail: typeof model
  }
}
