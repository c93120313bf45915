/*
 * Checks the pure helpers behind the evaluation forms: how tags and text are joined, which tags a
 * score offers, how a tap toggles a tag, and how a name is masked.
 */
import { expect, test } from 'vitest'
import { evaluationTexts } from './evaluate.model'
import { nickNameHandle, offeredTags, toggleTag } from './evaluation'

/**
 * The index serves as the ID, so the first tag has ID 0.
 */
const tags = (...names: string[]) => names.map((TagName, ID) => ({ ID, TagName }))

test.each([
  [{ selectTags: tags('响应快', '专业'), content: '师傅很耐心' }, '响应快,专业<br/>师傅很耐心', '响应快,专业'],
  [{ selectTags: tags('响应快') }, '响应快<br/>', '响应快'],
  [{ content: '师傅很耐心' }, '师傅很耐心', ''],
])('an evaluation of %j', (evaluation, Title, Remarks) => {
  expect(evaluationTexts({ satisfaction: 5, ...evaluation })).toEqual({ Title, Remarks })
})

// Tag 3 also has the value 3 but lies on layer 1, so it must not be taken for the score. Score 2
// has no top tag and offers nothing.
test('each score offers the tags below its own', () => {
  const all = [
    { ID: 1, TagName: '5分', TagValue: '5', Layer: 0, ParentID: 0 },
    { ID: 2, TagName: '3分', TagValue: '3', Layer: 0, ParentID: 0 },
    { ID: 3, TagName: '环境整洁', TagValue: '3', Layer: 1, ParentID: 1 },
    { ID: 4, TagName: '设备一般', TagValue: '1', Layer: 1, ParentID: 2 },
  ]
  expect(offeredTags(all, 3).map(({ TagName }) => TagName)).toEqual(['设备一般'])
  expect(offeredTags(all, 2)).toEqual([])
  const [, , clean, plain] = all
  expect(toggleTag(toggleTag(toggleTag([], clean!), plain!), clean!)).toEqual([plain])
})

// An empty nickname falls back to the login name, and a single letter gets one star.
test.each([
  [{ NickName: '张三丰', LoginName: 'zhang' }, false, '张三丰'],
  [{ NickName: '张三丰' }, true, '张****丰'],
  [{ NickName: '', LoginName: 'A' }, true, 'A*'],
  [{}, true, '网站会员'],
])('%j, anonymous: %s', (user, isAnonymous, name) => expect(nickNameHandle(user, isAnonymous)).toBe(name))
