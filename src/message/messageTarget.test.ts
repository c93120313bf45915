/*
 * Pins down which page a message leads to, given the table it names and the address it carries,
 * and how the list is added to that path. Each table row becomes a message through `message`, and
 * the whole target is compared, so a row with an undefined path expects that nothing opens. The
 * last two tests cover what the rows leave out: the choice of a certification by park, and the
 * encoding done by `withList`.
 */
import { beforeEach, expect, test } from 'vitest'
import type { Notification } from '@/services/notification'
import { messageTarget, withList } from './messageTarget'

// Matches the `ParkID` 1 of the certifications that are expected to win below.
beforeEach(() => localStorage.setItem('ParkID', '1'))

/**
 * The record's id is fixed at 7, so a 7 in an expected path comes from `BindTableID`, and other
 * numbers come from the address.
 */
const message = (BindTableName?: string, ExternalUrl?: string): Notification => ({
  Delivery: { ID: 1 },
  Message: { BindTableName, BindTableID: 7, ExternalUrl },
})

/**
 * 945 is the post and 101 the record it was written on, which shows in the paths which of the two
 * was taken.
 */
const comment = (table: string) => `:topic/slider?ID=945&TopicBindTable=${table}&TopicBindTableID=101&from=push`

// `STDSurveyDraft` contains `STDSurvey`, so it takes the survey branch and finds no exact match
// there. It must not fall through to its address.
test.each([
  ['STDActivity', undefined, 'activityDetail/7'],
  ['STDSurvey', undefined, 'form/7/2/未回答'],
  ['STDSurveyAnswer', undefined, 'surveydetail/7'],
  ['STDSurveyDraft', undefined, undefined],
  ['STDTopicPost', comment('STDCircle'), 'topic/945/101'],
  ['STDTopicPost', ':topic/slider?ID=945&TopicBindTable=STDCircle&TopicBindTableID=', 'topic/945'],
  ['STDTopicPost', comment('STDActivity'), 'activityDetail/101'],
  ['STDTopicPost', comment('STDArticle'), 'articleDetail/101'],
  ['STDTopicPost', comment('KXPolicy'), undefined],
  ['STDTopicPost', undefined, undefined],
  ['STDFollow', ':user/slider?from=push&ID=1002', 'home/1002'],
  ['STDFollow', ':circle/slider?ID=1002', undefined],
  ['KXWorkOrder', ':ticket_gdgl/slider?ID=60&Status=1', 'ticket_gdgl/slider/60'],
  ['STDContact', ':activity/slider?ID=3', 'activityDetail/3'],
  ['KXPolicy', ':policy/slider?ID=9001', 'policy/slider?ID=9001'],
  ['KXPolicy', undefined, undefined],
  [undefined, ':article/slider?ID=501', 'article/slider?ID=501'],
  [undefined, undefined, undefined],
])('a message about %s with the address %s opens %s', (table, address, path) => {
  expect(messageTarget(message(table, address))).toEqual({ path, isCounted: true })
})

// Without a table the address decides alone. An empty `ID` counts as missing, hence the general
// page in the second row.
test.each([
  [':circleTopic/slider?CircleID=101&ID=945', 'topic/945'],
  [':circleTopic/slider?ID=&CircleID=101', '/discover/0'],
  [':topic?ID=945&TopicBindTable=STDCircle', 'topic/945'],
])('a post by its address alone, %s, opens %s and counts as no message', (address, path) => {
  expect(messageTarget(message(undefined, address))).toEqual({ path, isCounted: false })
})

test('a message about a certification opens the one that counts in the park, else the form for a new one', () => {
  const open = (...Certify: object[]) =>
    messageTarget(message('STDMemberCertify'), { Certify } as Parameters<typeof messageTarget>[1]).path
  // ID 5 belongs to park 2 and is skipped. Of the two in park 1 the first one, 6, is taken.
  expect(open({ ID: 5, ParkID: 2 }, { ID: 6, ParkID: 1 }, { ID: 7, ParkID: 1 })).toBe('member/slider?ID=6')
  expect(open({ ID: 6, ParkID: 1, IsCancel: true })).toBe('certify')
  expect(open({ ID: 5, ParkID: 2 })).toBe('certify')
})

test('the list goes along in the address', () => {
  expect(withList('topic/945', '互动消息', '12')).toBe(
    `topic/945?title=${encodeURIComponent('互动消息')}&notificationType=12`,
  )
  // The path has a query already, so the list is joined with `&`. The `&` inside the title becomes
  // `%26`, else it would start a new parameter.
  expect(withList('policy/slider?ID=1', 'A&B', '3')).toBe('policy/slider?ID=1&title=A%26B&notificationType=3')
  expect(withList('/discover/0', '互动消息', '12')).toBe('/discover/0')
})
