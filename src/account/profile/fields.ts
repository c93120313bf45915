import type { Account } from '@/services/authorization'
import type { Personal } from '@/services/personal'
import type { PolicyApplyTag, PolicyTag } from '@/services/policy'
import type { Tag, TagsByClass } from '@/services/tag'

/** What the pages show and change. What hasn't been read yet is absent, and then neither shown nor saved. */
export interface Profile {
  account?: Account
  /** The true name, typed while the account has none. */
  RealNameedit?: string
  /** Empty when nothing was saved yet. */
  personInfo?: Partial<Personal>
  /** The person's tags for the matching of policies; the first one of each class counts. */
  otherInfoDetail?: Record<string, PolicyTag[] | undefined>
  personInfoDic?: TagsByClass
  otherInfoDic?: Record<string, PolicyTag[] | undefined>
}

interface Option {
  label: string
  value: number
  children?: Option[]
}

/** A field that is filled by a choice from a list. */
interface ChoiceField {
  label: string
  /** Absent while the list or what was chosen before isn't known. */
  options(profile: Profile): Option[] | undefined
  /** The text of the choice. */
  text(profile: Profile): string
  value(profile: Profile): number[]
  /** The changed part of the profile. */
  choose(profile: Profile, chosen: Option[]): Profile
}

/** The classes of tags that the personal record chooses from. */
export const PERSONAL_CLASSES = {
  guoj: 'ACCOUNT/guoj',
  minz: 'ACCOUNT/minz',
  xuew: 'ACCOUNT/xuew',
  huny: 'ACCOUNT/huny',
  jiax: 'ACCOUNT/jiax',
  interests: 'CIRCLE/quanzfl',
} as const

/** Those for the matching of policies, in the order in which they are saved. */
const POLICY_CLASSES = ['POLICY/xuel', 'POLICY/zhengzmm', 'POLICY/zhic', 'POLICY/zhuanyfx'] as const

const GENDERS: Option[] = [
  { label: '男', value: 1 },
  { label: '女', value: 2 },
]

export const genderText = (gender?: number): string => GENDERS.find(({ value }) => value === gender)?.label ?? '未知'

/** Old accounts have codes above 2, which count as 2 wherever the gender can be changed. */
export const knownGender = (account?: Account): number | undefined => account?.Gender && Math.min(account.Gender, 2)

const asOption = ({ TagName, TagValue }: Tag): Option => ({ label: TagName, value: Number(TagValue) })
const numbers = (...values: (string | number | null | undefined)[]) => values.filter(Boolean).map(Number)

/** A choice that the personal record holds as a text and its code. */
const personal = (
  label: string,
  tagClass: string,
  name: 'Country' | 'Nation' | 'PoliticalStatus' | 'HighestDegree',
): ChoiceField => ({
  label,
  options: ({ personInfo, personInfoDic }) => personInfo && personInfoDic?.[tagClass]?.map(asOption),
  text: ({ personInfo }) => personInfo?.[name] ?? '',
  value: ({ personInfo }) => numbers(personInfo?.[`${name}Value`]),
  choose: ({ personInfo }, [option]) => ({
    personInfo: { ...personInfo, [name]: option?.label, [`${name}Value`]: option?.value },
  }),
})

const policy = (label: string, tagClass: (typeof POLICY_CLASSES)[number]): ChoiceField => ({
  label,
  options: ({ otherInfoDetail, otherInfoDic }) =>
    otherInfoDetail && otherInfoDic?.[tagClass]?.map(({ TagName, ID }) => ({ label: TagName, value: ID })),
  text: ({ otherInfoDetail }) => otherInfoDetail?.[tagClass]?.[0]?.TagName ?? '',
  value: ({ otherInfoDetail }) => otherInfoDetail?.[tagClass]?.slice(0, 1).map(({ ID }) => ID) ?? [],
  choose: ({ otherInfoDetail, otherInfoDic }, [option]) => ({
    otherInfoDetail: {
      ...otherInfoDetail,
      [tagClass]: otherInfoDic?.[tagClass]?.filter(({ ID }) => ID === option?.value),
    },
  }),
})

export const choices = {
  Gender: {
    label: '性别',
    options: ({ account }) => account && GENDERS,
    text: ({ account }) => genderText(knownGender(account)),
    value: ({ account }) => [knownGender(account) ?? 0],
    choose: ({ account }, [option]) => (account ? { account: { ...account, Gender: option?.value } } : {}),
  },
  guoj: personal('国籍', PERSONAL_CLASSES.guoj, 'Country'),
  minz: personal('民族', PERSONAL_CLASSES.minz, 'Nation'),
  // The server keeps the marital status in these fields.
  huny: personal('婚姻状况', PERSONAL_CLASSES.huny, 'PoliticalStatus'),
  xuew: personal('学位', PERSONAL_CLASSES.xuew, 'HighestDegree'),
  jiax: {
    label: '家乡',
    options: ({ personInfo, personInfoDic }) => {
      const places = personInfo && personInfoDic?.[PERSONAL_CLASSES.jiax]
      return places
        ?.filter(({ ParentID }) => !ParentID)
        .map(province => ({
          ...asOption(province),
          children: places.filter(({ ParentID }) => ParentID === province.ID).map(asOption),
        }))
    },
    text: ({ personInfo }) => [personInfo?.Province, personInfo?.City].filter(Boolean).join(' '),
    value: ({ personInfo }) => numbers(personInfo?.ProvinceValue, personInfo?.CityValue),
    choose: ({ personInfo }, [province, city]) => ({
      personInfo: {
        ...personInfo,
        Province: province?.label,
        ProvinceValue: province?.value,
        // Without a city the former one has to go.
        City: city?.label ?? null,
        CityValue: city?.value ?? null,
      },
    }),
  },
  zhengzmm: policy('政治面貌', 'POLICY/zhengzmm'),
  xuel: policy('学历', 'POLICY/xuel'),
  zhic: policy('职称', 'POLICY/zhic'),
  zhuanyfx: policy('专业方向', 'POLICY/zhuanyfx'),
} satisfies Record<string, ChoiceField>

/** The tags to save; nothing while it isn't known what there is. A tag that is no longer offered is left out. */
export function applyTags({ otherInfoDetail, otherInfoDic }: Profile): PolicyApplyTag[] | undefined {
  if (!otherInfoDetail || !otherInfoDic) return undefined
  return POLICY_CLASSES.flatMap(tagClass => {
    const chosen = otherInfoDetail[tagClass]?.[0]
    const tag = otherInfoDic[tagClass]?.find(({ ID }) => ID === chosen?.ID)
    return tag ? [{ Name: tag.TagName, Code: tag.TagCode, ID: tag.ID }] : []
  })
}

export type Interest = Pick<Tag, 'TagName' | 'TagValue'>

export function readInterests({ Interests, InterestsValue }: Partial<Personal> = {}): Interest[] {
  const values = InterestsValue?.split(',') ?? []
  return Interests ? Interests.split(',').map((TagName, i) => ({ TagName, TagValue: values[i] })) : []
}

export const writeInterests = (list: Interest[]): Partial<Personal> => ({
  Interests: list.map(({ TagName }) => TagName).join(','),
  InterestsValue: list.map(({ TagValue }) => TagValue).join(','),
})
