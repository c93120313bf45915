/*
 * Checks which entries roleEntries gives for a set of roles and a standing, in which order, and
 * where they lead. The small builders make the records, and paths turns the resulting list into an
 * object from label to path, which both tests read.
 */
import { expect, test } from 'vitest'
import type { WorkOrder } from '@/services/workOrder'
import { roleEntries } from './roleEntries'

const certification = (...roles: number[]) => ({
  ID: 1,
  ParkID: 7,
  CompanyID: 301,
  Permission: roles.map(ID => ({ ID })),
})
/**
 * The IDs 71, 9 and, for the institution, 8 all differ, so a path shows which record its number
 * came from.
 */
const application = (Status: number): WorkOrder => ({ ID: 71, Status, BindTableID: 9 })
const institution = (Source: number) => ({ Organization: { ID: 8, Source } })

/** The entries that depend on the company's standing, with their paths. */
const paths = (roles: number[], standing: Parameters<typeof roleEntries>[1]) =>
  Object.fromEntries(roleEntries(certification(...roles), standing).map(({ label, path }) => [label, path]))

/**
 * Order counts, since the key lists are compared as arrays. The completed enrolment is written out
 * in full because two entries stand between these.
 */
const BASE = ['访客审核', '通讯录', '入驻项目']

test.each<[string, number[], Parameters<typeof roleEntries>[1], string[]]>([
  ['an administrator', [1], {}, ['员工管理', ...BASE]],
  ['a business administrator', [2, 3], {}, BASE],
  ['an enrolment under way', [1], { applyDetailData: application(1) }, ['员工管理', ...BASE, '服务入驻']],
  ['a cancelled enrolment', [1], { applyDetailData: application(-5) }, ['员工管理', ...BASE]],
  [
    'a completed enrolment',
    [1],
    { applyDetailData: application(5) },
    ['员工管理', '访客审核', '服务受理', '产品发布', '通讯录', '入驻项目', '服务入驻'],
  ],
  ['an institution without an application', [3], { institution: institution(1) }, [...BASE, '服务入驻']],
])('%s', (_, roles, standing, labels) => expect(Object.keys(paths(roles, standing))).toEqual(labels))

test('entries lead to the right records', () => {
  // The products go by the application's 9 here, while the institution's 8 appears only as pcadd.
  expect(paths([1], { applyDetailData: application(5), institution: institution(1) })).toMatchObject({
    访客审核: 'visitor/301',
    产品发布: 'serviceProductList/9',
    服务入驻: 'marketOrderDetail/71?pcadd=8',
  })
  // With Status 1 and Source 2 the products go by the institution's 8, and pcadd is gone.
  expect(paths([1], { applyDetailData: application(1), institution: institution(2) })).toMatchObject({
    产品发布: 'serviceProductList/8',
    服务入驻: 'marketOrderDetail/71',
  })
})
