/** Kinds of applications by the codes that other pages narrow the list with. */
export const catalogueNames = [
  { CatalogueName: '需求提报', ID: 'XQTB' },
  { CatalogueName: '访客预约', ID: 'FKYY' },
  { CatalogueName: '物业投诉', ID: 'WYTS' },
  { CatalogueName: '停车位申请', ID: 'TCWSQ' },
  { CatalogueName: '预约看房', ID: 'YYKF' },
  { CatalogueName: '物业报修', ID: 'WYBX' },
  { CatalogueName: '园区咨询', ID: 'YQZX' },
  { CatalogueName: '服务集市', ID: 'FWJS' },
  { CatalogueName: '服务产品', ID: 'fuwcp' },
]

/** Institutions that join the park's services: hidden among the others, with a list and a detail of their own. */
export const ENROLMENT = { CatalogueName: '服务机构入驻', ID: 'fwjgrz' }

/** What stands for an application without a picture, by the name of its kind. */
const ICONS: Partial<Record<string, string>> = {
  企业开办: 'briefcase color-1',
  入驻申请: 'door-open color-3',
  SOHO入驻: 'house-line color-2',
  信息填报: 'note-pencil color-1',
  访客预约: 'yonghu color-8',
  停车位申请: 'letter-circle-p color-1',
  需求提报: 'lightbulb color-3',
  物业报修: 'baoxiu color-7',
  物业投诉: 'chat-centered-text color-2',
  预约看房: 'changdiyuding color-4',
  园区咨询: 'headset color-1',
  服务产品: 'package color-2',
  服务机构入驻: 'myicon7 color-1',
}

export const iconOf = (catalogueName = ''): string => ICONS[catalogueName] ?? 'stamp color-1'
