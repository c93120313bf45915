/*
 * Checks, with a stubbed service, that `loadPosts` drops posts already held on later pages but not
 * on the first.
 */
import { expect, test, vi } from 'vitest'
import type { Fx } from '@/corekit'
import { interactiveTopicService } from '@/services/interactive'
import { loadPosts, type PostList } from './postList'

test('a post that newer ones have pushed on to the next page is not shown twice', async () => {
  const getPaged = vi.spyOn(interactiveTopicService, 'getPaged')
  getPaged.mockResolvedValue({ Items: [{ ID: 4 }, { ID: 3 }], CurrentPage: 2 })
  const state: PostList = { Items: [{ ID: 5 }, { ID: 4 }] }
  // `page` just runs the loader, so the state stays at 5 and 4 for both calls.
  const fx = { state, page: load => load() } as Fx<PostList>
  const load = async (PageIndex: number) => (await loadPosts(fx, { PageIndex, PageSize: 2 }))?.Items
  // Of 4 and 3, the held 4 is dropped.
  expect(await load(2)).toEqual([{ ID: 3 }])
  expect(await load(1)).toEqual([{ ID: 4 }, { ID: 3 }])
  getPaged.mockRestore()
})
