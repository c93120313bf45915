/*
 * Defines the application to move into the park and two shorter ones for a place in the SOHO. The
 * first brings two data sources along: one lists the contacts of the chosen company, the other
 * gives the free area against which the wanted area is compared. Fields, events and conditions
 * refer to these sources by name. The SOHO forms share their last fields and their steps through
 * one helper.
 */
import {
  CommandType,
  type DataSource,
  EnumConditionOperation,
  OperationType,
  VariableTag,
} from '../../../../src/services/flowForm'
import { MOBILE, POSITIVE, chooseCompany, chooseFrom, chooseTag, clears, shows, takesNumber } from '../events'
import { type Field, field, group, text } from '../layout'
import { service } from '../service'

/**
 * CustomerID comes from the hidden value of the field labelled 所属企业, so a new label for ssqy must
 * be put into Variable too. The form clears the contact whenever a company is chosen, since the
 * old one may belong to another company.
 */
const CONTACTS: DataSource = {
  Name: '企业联系人',
  CommandType: CommandType.Sql,
  CommandText: 'SELECT ID, ContactName, Mobile FROM KXCustomerContact WHERE CustomerID = @CustomerID ORDER BY ID',
  IsPage: true,
  Params: [{ Field: 'CustomerID', VariableTag: VariableTag.Table, Variable: '单元格.所属企业.隐藏域' }],
}

/**
 * The parameter is a constant, so the form always asks for the same kind of space. The name is
 * repeated in isMoreThanFree and must stay equal there.
 */
const FREE_AREA: DataSource = {
  Name: '可租面积',
  CommandType: CommandType.Storage,
  CommandText: 'usp_KXFreeArea',
  IsPage: false,
  Params: [{ Field: 'Usage', VariableTag: VariableTag.Const, Variable: '办公' }],
}

/**
 * With this operation type ValueText names a data source and BindField the column to compare with,
 * not a value. If 800 is free, asking for 800 leaves fqsm hidden and 801 shows it.
 */
const isMoreThanFree = {
  ParameterID: 'xqmj',
  ParameterText: '需求面积',
  Operation: EnumConditionOperation.GreaterThan,
  OperationType: OperationType.DataSource,
  ValueText: '可租面积',
  BindField: 'Area',
}

export const moveIn = service({
  id: 101,
  name: '入驻申请',
  sources: [CONTACTS, FREE_AREA],
  items: [
    text('', '<p>提交后，招商经理会在 <b>1 个工作日</b>内与您联系。</p>'),
    group(
      '企业信息',
      field('input', 'sqbh', '申请编号', { computed: true, TriggerEvent: [takesNumber('RZSQ')] }),
      field('radio', 'ssqy', '所属企业', {
        required: true,
        TriggerEvent: [chooseCompany, clears('联系人')],
        links: { hiddenid: 'ssqyid' },
      }),
      field('input', 'ssqyid', '所属企业编号', { hidden: true }),
      field('select', 'lxr', '联系人', {
        required: true,
        TriggerEvent: [chooseFrom('企业联系人', 'ContactName', 'ID')],
        links: { hiddenid: 'lxrid' },
      }),
      field('input', 'lxrid', '联系人编号', { hidden: true }),
      field('number', 'lxdh', '联系电话', { required: true, ValidationRule: [MOBILE] }),
    ),
    group(
      '入驻需求',
      field('checkbox', 'sshy', '所属行业', {
        required: true,
        TriggerEvent: [chooseTag('Project/IndustryCategory', 1)],
      }),
      field('select', 'yxld', '意向楼栋', { links: { 'data-value': 'A1 栋,A2 栋,B1 栋,B2 栋' } }),
      field('number', 'xqmj', '需求面积', {
        required: true,
        Placeholder: '平方米',
        ValidationRule: [POSITIVE],
        TriggerEvent: [shows(['fqsm'], isMoreThanFree)],
      }),
      field('textarea', 'fqsm', '分期入驻说明', { required: true, Placeholder: '超出当前可租面积，请说明分期计划' }),
      field('date', 'rzrq', '入驻日期', { required: true }),
      field('datetime', 'kfsj', '看房时间'),
    ),
    group('', field('textarea', 'qyjj', '企业简介', { StorageRegion: 1 })),
    field('file', 'yyzz', '营业执照'),
  ],
})

const SOHO_FIELDS = [
  field('number', 'gws', '工位数', { required: true, ValidationRule: [POSITIVE] }),
  field('date', 'qsrq', '起始日期', { required: true }),
  field('textarea', 'sqsm', '申请说明', { required: true }),
]

/**
 * The keys of names must match the usual step names exactly, since service keeps the usual name
 * for a step it doesn't find there. Only the two steps are renamed; the ways between them keep
 * their names.
 */
const soho = (id: number, ...fields: Field[]) =>
  service({
    id,
    name: 'SOHO入驻',
    names: { 待受理: '待审核', 已办结: '已入住' },
    isRated: false,
    items: [group('申请信息', ...fields, ...SOHO_FIELDS), field('file', 'zmcl', '证明材料')],
  })

export const companySoho = soho(
  105,
  field('input', 'qymc', '企业名称', { required: true, DefaultValue: '系统变量.当前公司名称' }),
  field('input', 'lxr', '联系人', { required: true, DefaultValue: '系统变量.当前用户姓名' }),
)

/**
 * Differs from the company's form in asking for a person and a phone number, and no company name.
 */
export const personalSoho = soho(
  106,
  field('input', 'sqr', '申请人', { required: true, DefaultValue: '系统变量.当前用户姓名' }),
  field('number', 'lxdh', '联系电话', {
    required: true,
    DefaultValue: '系统变量.当前用户手机',
    ValidationRule: [MOBILE],
  }),
)
