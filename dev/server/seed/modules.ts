/**
 * Turns a table of sections and entries into a two-level tree of modules, together with a map from
 * each park to the ids of its pinned modules. seedModules numbers sections and entries by
 * position, then resolves the names in PINNED against the ids just given. Names are the only link
 * between the two tables, so renaming an entry means renaming it in PINNED too.
 */
interface AppModule {
  ID: number
  ModuleName: string
  IconUrl: string
  RouteKey: string
  /** 0 in the app, 1 in the browser, 2 in another app. */
  OpenType: number
  /** False: not in the service hall. */
  IsValid: boolean
  Children?: AppModule[]
}

/**
 * An entry that leaves out openType gets 0 in seedModules.
 */
type Entry = [name: string, icon: string, route: string, openType?: number]

const SECTIONS: [name: string, entries: Entry[]][] = [
  [
    '空间预订',
    [
      ['会议室预订', 'icon-huiyishi color-2', 'resource/room/3'],
      ['工位预订', 'icon-gongweiyuding color-1', 'resource/position/2'],
      ['场地预订', 'icon-changdiyuding color-4', 'resource/room/6'],
      ['广告位预订', 'icon-guanggao color-3', 'resource/position/4'],
    ],
  ],
  [
    '物业服务',
    [
      ['物业报修', 'icon-baoxiu color-7', 'repair'],
      ['访客预约', 'icon-yonghu color-8', 'visitor'],
      ['物业投诉', 'icon-chat-centered-text color-2', 'complain'],
      ['停车位申请', 'icon-letter-circle-p color-1', 'parking/apply'],
      ['停车预约', 'icon-tingcheyuyue color-5', 'https://parking.example.com/', 1],
    ],
  ],
  [
    '企业服务',
    [
      ['企业开办', 'icon-briefcase color-1', 'create/qykb'],
      ['入驻申请', 'icon-door-open color-3', 'create/ruzsq'],
      ['项目入驻', 'icon-door-open color-8', 'checkin'],
      ['SOHO入驻', 'icon-house-line color-2', 'create/soho'],
      ['信息填报', 'icon-note-pencil color-1', 'infoReport'],
      ['需求提报', 'icon-lightbulb color-3', 'need'],
      ['服务机构', 'icon-myicon7 color-1', 'market/0'],
      ['服务产品', 'icon-package color-2', 'serviceProduct/0'],
      ['服务机构入驻', 'icon-changdiyuding color-3', 'marketIn'],
      ['政策匹配', 'icon-scroll color-7', 'policyList'],
    ],
  ],
  [
    '园区生活',
    [
      ['通讯录', 'icon-tongxunlu1 color-2', 'contact'],
      ['园区咨询', 'icon-headset color-1', 'consult'],
      ['在线提问', 'icon-chat-centered-text color-3', 'consult/ask'],
      ['问卷调查', 'icon-mylist2 color-3', 'survey/0'],
      ['人才招聘', 'icon-user-focus color-1', 'job'],
      ['人才培训', 'icon-newspaper color-2', 'activityTrain'],
      ['优惠券', 'icon-youhuijuan color-8', 'coupon'],
      ['环境监测', 'icon-lightbulb color-1', 'environment'],
      ['文件', 'icon-folder color-3', 'file'],
    ],
  ],
]

/** Entries that a park pins for people who haven't chosen any, by park. */
const PINNED: Record<number, string> = {
  1: '工位预订 会议室预订 广告位预订 场地预订 停车预约 访客预约 物业报修',
  2: '会议室预订 物业报修 通讯录 园区咨询 入驻申请 企业开办 人才培训',
}

/**
 * Number turns the park keys back from the strings of Object.entries, as a lookup by a numeric
 * park id would otherwise find nothing. The ids keep the order of the names: park 2 gets 101, 201,
 * 401, 402, 302, 301, 406.
 */
export function seedModules() {
  const modules = SECTIONS.map(([name, entries], section): AppModule => {
    // Entries count up from the section's id, so 停车预约, fifth in the second section, is 205. A
    // section has room for 99 entries before it runs into the next one's id.
    const ID = (section + 1) * 100
    return {
      ...{ ID, ModuleName: name, IconUrl: '', RouteKey: '', OpenType: 0, IsValid: true },
      Children: entries.map(([ModuleName, icon, RouteKey, OpenType = 0], i) => {
        // Validity follows from OpenType alone: an entry that opens outside the app gets false. It
        // can be pinned all the same, since idOf doesn't look at IsValid.
        return { ID: ID + i + 1, ModuleName, IconUrl: `icon ${icon}`, RouteKey, OpenType, IsValid: OpenType === 0 }
      }),
    }
  })
  const all = modules.flatMap(({ Children = [] }) => Children)
  // Sections aren't searched, only their entries. A pinned name that no entry has makes this
  // throw.
  const idOf = (name: string) => all.find(({ ModuleName }) => ModuleName === name)!.ID
  return {
    modules,
    pinnedModules: new Map(
      Object.entries(PINNED).map(([park, names]) => [Number(park), names.split(' ').map(idOf)] as const),
    ),
  }
}
