/*
 * Checks which messages a typed title gets for its kind, and which fields are sent. The cases run
 * from missing fields through malformed ones to the finished body, and start either from empty
 * fields or from one complete title.
 */
import { expect, test } from 'vitest'
import { checkTitle, NO_TITLE, titleBody, titleKind } from './invoiceTitle'

/**
 * Valid for each kind as it stands, with a tax number of 18 characters, so a test changes just the
 * field it is about.
 */
const typed = {
  Title: '青屿湾科技有限公司',
  TaxID: '91440300MA5F0001X2',
  RegisterAddress: '滨湖路18号',
  RegisterTel: '13800138000',
  BankName: '滨湖银行',
  BankAccount: '6222000011112222',
}

test.each([
  ['a common title is complete without bank and address', 1, { Title: '甲', TaxID: typed.TaxID }, []],
  [
    'a special title needs all',
    2,
    { Title: '甲', TaxID: typed.TaxID },
    ['注册地址', '注册电话', '开户银行', '银行账号'],
  ],
  ['a person needs no tax number', 3, { Title: '林知夏' }, []],
  ['a missing tax number is missing, not malformed', 1, { Title: '甲' }, ['纳税人识别号']],
])('%s', (_, type, values, missing) => {
  // The comparison includes the order: messages follow the fields of the kind.
  expect(checkTitle(titleKind(type)!, { ...NO_TITLE, ...values })).toEqual(missing.map(name => `${name}不能为空`))
})

test('a special title takes mobile numbers only', () => {
  expect(checkTitle(titleKind(2)!, { ...typed, RegisterTel: '0755-8600' })).toEqual(['注册电话格式不正确'])
})

// Runs from one below the shortest accepted length to one above the longest, so the gaps at 16 and
// 19 are covered too.
test.each([14, 15, 16, 17, 18, 19, 20, 21])('a tax number of %i characters', length => {
  const isRight = [15, 17, 18, 20].includes(length)
  const wrong = checkTitle(titleKind(1)!, { ...typed, TaxID: 'A'.repeat(length) })
  expect(wrong).toEqual(isRight ? [] : ['纳税人识别号格式错误'])
})

// Kind 3 has Title as its only field, so the tax number and bank details in the input must be
// dropped.
test('a title is sent with the fields of its kind alone', () => {
  expect(titleBody(3, typed)).toEqual({ Title: typed.Title, InvoiceType: '个人普通发票' })
})
