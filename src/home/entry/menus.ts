import type { AppModule } from '@/services/mobileApp'

/** Something that the park offers. Those built into the home grid have no id and no way of opening for somebody signed in. */
export type Entry = Pick<AppModule, 'ModuleName' | 'IconUrl' | 'RouteKey' | 'OpenType'>

/** Stands behind the entries that the server sends. */
export const moreMenu: Entry = {
  IconUrl: 'icon icon-qita color-0',
  ModuleName: '更多',
  RouteKey: 'service',
  OpenType: 0,
}

/** For a park whose server names no entries. */
export const defaultHomeMenus: Entry[] = [
  { IconUrl: 'icon icon-gongweiyuding color-1', ModuleName: '工位预订', RouteKey: 'reservation' },
  { IconUrl: 'icon  icon-huiyishi color-2', ModuleName: '会议室预订', RouteKey: 'reservation' },
  { IconUrl: 'icon  icon-guanggao color-3', ModuleName: '广告位预订', RouteKey: 'reservation' },
  { IconUrl: 'icon icon-changdiyuding color-4', ModuleName: '场地预订', RouteKey: 'reservation' },
  { IconUrl: 'icon icon-tingcheyuyue color-5', ModuleName: '停车预约' },
  { IconUrl: 'icon icon-yonghu color-8', ModuleName: '访客预约', RouteKey: 'visitor' },
  { IconUrl: 'icon  icon-baoxiu color-7', ModuleName: '物业报修', RouteKey: 'repair' },
  { IconUrl: 'icon icon-qita color-0', ModuleName: '更多', RouteKey: 'service' },
]

/** What asks the server for the entries that the person has pinned in a park. */
export const menusOf = (ParkID: string | number | undefined) => ({
  params: { ParkID: ParkID ?? null, HomeMenusCode: `HomeMenus${ParkID ?? ''}` },
  ID: 'OrvanePlus_Service',
})
