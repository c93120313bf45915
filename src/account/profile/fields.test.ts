/*
 * Checks the functions of the fields module on small literal profiles, without a server or
 * rendering. It covers reading and choosing in the choice fields, the policy tags to save, the
 * interest texts and the gender codes.
 */
import { expect, test } from 'vitest'
import { applyTags, choices, readInterests, writeInterests, type Profile } from './fields'

/**
 * The value is ten times the ID, as text, so that mixing up the two shows: tag 3 has the value
 * '30'. A ParentID of 0 marks a province.
 */
const tag = (ID: number, TagName: string, ParentID = 0) => ({ ID, TagName, TagValue: String(ID * 10), ParentID })

test('a home town without cities takes the former city away', () => {
  const profile: Profile = {
    personInfo: { ID: 5, Province: '广东省', ProvinceValue: '10', City: '深圳市', CityValue: '30' },
    personInfoDic: { 'ACCOUNT/jiax': [tag(1, '广东省'), tag(2, '澳门特别行政区'), tag(3, '深圳市', 1)] },
  }
  const { jiax } = choices
  // The codes are stored as text but must come back as numbers, to match the option values.
  expect(jiax.value(profile)).toEqual([10, 30])
  expect(jiax.text(profile)).toBe('广东省 深圳市')
  const places = jiax.options(profile) ?? []
  expect(places.map(({ label, children }) => [label, children?.length])).toEqual([
    ['广东省', 1],
    ['澳门特别行政区', 0],
  ])
  // Only a province is passed, so city is undefined in choose. The nulls are spelled out because
  // toEqual would treat an undefined City like an absent one; the ID shows that the rest of the
  // record survives.
  expect(jiax.choose(profile, [places[1]!])).toEqual({
    personInfo: { ID: 5, Province: '澳门特别行政区', ProvinceValue: 20, City: null, CityValue: null },
  })
})

test('the marital status lies in the fields of the political one', () => {
  const profile: Profile = { personInfo: {}, personInfoDic: { 'ACCOUNT/huny': [tag(1, '未婚'), tag(2, '已婚')] } }
  const chosen = choices.huny.choose(profile, [{ label: '已婚', value: 20 }])
  expect(chosen.personInfo).toEqual({ PoliticalStatus: '已婚', PoliticalStatusValue: 20 })
})

test('tags for policies are saved in their order, without those that are no longer offered', () => {
  const otherInfoDic = {
    'POLICY/zhuanyfx': [{ ...tag(4, '金融'), TagCode: 'f4' }],
    'POLICY/xuel': [{ ...tag(7, '本科'), TagCode: 'f7' }],
    'POLICY/zhic': [tag(8, '中级')],
  }
  const otherInfoDetail = {
    'POLICY/zhuanyfx': [tag(4, '金融')],
    'POLICY/xuel': [tag(7, '本科')],
    'POLICY/zhic': [tag(99, '从前的职称')],
  }
  // The order is that of POLICY_CLASSES: xuel comes before zhuanyfx, though both objects above
  // list them the other way round. Tag 99 isn't among the offered ones, so zhic yields nothing.
  expect(applyTags({ otherInfoDic, otherInfoDetail })).toEqual([
    { Name: '本科', Code: 'f7', ID: 7 },
    { Name: '金融', Code: 'f4', ID: 4 },
  ])
  // Sent without knowing what there is, the empty list would wipe it.
  expect(applyTags({ otherInfoDic })).toBeUndefined()
  expect(applyTags({ otherInfoDetail })).toBeUndefined()
})

test('interests are kept as two lists in one text each', () => {
  const interests = [
    { TagName: '阅读', TagValue: '7' },
    { TagName: '运动', TagValue: '1' },
  ]
  expect(writeInterests(interests)).toEqual({ Interests: '阅读,运动', InterestsValue: '7,1' })
  expect(readInterests(writeInterests(interests))).toEqual(interests)
  // Splitting an empty text would give one nameless interest, so readInterests has to catch that
  // case.
  expect(readInterests(writeInterests([]))).toEqual([])
})

test('a gender code of old accounts counts as 2 where it can be changed', () => {
  // Code 3 is capped to 2, whereas 0 passes through uncapped and matches no gender.
  expect(choices.Gender.text({ account: { ID: 1, Gender: 3 } })).toBe('女')
  expect(choices.Gender.text({ account: { ID: 1, Gender: 0 } })).toBe('未知')
})
