/*
 * Holds the policy of a detail page. `initPage` reads it and asks for the tag classes only if it
 * carries tags, and `shareSuccess` later records a share with the title and content found in the
 * state.
 */
import { readIfThere } from '@/components/readIfThere'
import { shareRecord } from '@/components/share/shareRecord'
import { app, getSharePicture, hostSettings } from '@/corekit'
import { policyService, type Policy, type PolicyTagClass } from '@/services/policy'

const model = app.model({
  namespace: 'policymatchingdetail',
  state: {} as {
    /** null: there is none. */
    policy?: Policy | null
    /** All tags that policies can carry, by class. */
    policyTag?: PolicyTagClass[]
  },
  effects: {
    async initPage({ data }: { data: number }, fx) {
      // Nobody waits for the count.
      policyService.addPolicyView(data).catch(() => undefined)
      const policy = await readIfThere(policyService.get(data))
      // Stored before the tags are asked for, so the policy can be shown without waiting for them,
      // and stays if that request fails.
      fx.input({ policy })
      if (policy?.ApplyTags) fx.put({ type: 'GetApplyTags', fail: () => undefined })
    },
    async GetApplyTags(_, fx) {
      fx.input({ policyTag: (await policyService.GetApplyTags({ ApplyTagFlags: [1] }))?.Policy })
    },
    async shareSuccess({ id }: { id: number }, fx) {
      const { Title, Content } = fx.state.policy ?? {}
      // If no policy is in the state, title and content are undefined and the record rests on
      // `id`.
      await shareRecord({
        bindTableName: 'KXPolicy',
        bindTableID: id,
        title: Title,
        markup: Content?.ContentHTML,
        picture: getSharePicture(undefined, Content?.ContentHTML, hostSettings.client.thirdshareLogo),
        ViewName: '政策分享',
        ViewCode: 'Policy_Share',
        isCountedAtOnce: true,
      })
    },
  },
})

/**
 * Merges the model into the toolkit's `Models`, which makes its name and state known to the type
 * checker.
 */
declare module '@/corekit' {
  interface Models {
    policymatchingdetail: typeof model
  }
}
