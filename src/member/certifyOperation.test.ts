/*
 * Checks how a record and the operation fields are merged before a write.
 */
import { expect, test } from 'vitest'
import { CertifyUserType, complete, operationFields } from './certifyOperation'

test('what a record says itself goes out; a null says nothing', () => {
  // Audit would give UserType 1, so the expected 2 proves that the record wins.
  const fields = operationFields(CertifyUserType.Audit, 'Pass')
  const record = { ID: 12, ParkID: 7, UserType: 2, Source: null, Operation: null, Remarks: undefined }
  expect(complete(record, fields)).toMatchObject({
    ID: 12,
    UserType: 2,
    Source: 2,
    Operation: '通过审核',
    OperationValue: 5,
  })
})
