/** Enough that the list of companies has more than one page. */
const COMPANIES =
  '云帆软件 星澜传感 青禾食品 沐光医疗器械 远汀物流 景和建筑设计 知行教育咨询 晨曦新能源 海棠影视 蓝湾跨境电商 木石家具 云麓律师事务所 ' +
  '南屿旅行社 极目视觉科技 万象会展 松间茶业 启明机器人 橙果广告 汇川检测技术 白鹭环保 一苇航运代理 和光照明 半夏健康管理 听涛声学'

/**
 * Each call builds new objects, so a caller that changes a record doesn't affect the next caller.
 * Companies are looked up by id elsewhere: seedOwnOrders reads 301, and the certifications in
 * people.ts need 301, 302, 303, 305 and 306 and throw if one is gone. They also take their park
 * from the company's ParkID, which has to be one of the parks here. The 24 names of COMPANIES get
 * ids 311 to 334, all in park 1, which leaves 307 to 310 free for companies written by hand.
 */
export const seedParks = () => ({
  parks: [
    { ID: 1, ParkName: '青屿湾智慧产业园', ShortName: '青屿湾', Longitude: 113.9871, Latitude: 22.5213 },
    { ID: 2, ParkName: '云栖谷科创园', ShortName: '云栖谷', Longitude: 113.9436, Latitude: 22.5312 },
  ],
  /** Pictures are bound to these records, not to the parks. */
  parkBases: [
    {
      ID: 71,
      ParkID: 1,
      ParkName: '青屿湾智慧产业园',
      ParkShortName: '青屿湾',
      Address: '广东省深圳市南山区滨湖路88号',
      ContactName: '苏晚晴',
      ContactTel: '0755-00001120',
      ServiceTel: '0755-00001100',
      TotalBulidingArea: 268000,
      AfforestedArea: 86000,
      AfforestedRate: 32,
      ActualVolumeRate: 250,
      RoomRate: 78,
      ParkingSpace: 1860,
      Remarks: '<p>园区党群服务中心位于 A 座一层，工作日 9:00–18:00 开放，每月第一个周五举办主题党日。</p>',
      Summary: '<p>青屿湾智慧产业园临水而建，汇聚海洋装备、数字科技与专业服务企业三百余家。</p>',
    },
    {
      ID: 72,
      ParkID: 2,
      ParkName: '云栖谷科创园',
      ParkShortName: '云栖谷',
      Address: '广东省深圳市南山区云栖路6号',
      ServiceTel: '0755-00001200',
      Summary: '<p>云栖谷科创园坐落在山谷之间，专注新材料与半导体企业的孵化。</p>',
    },
  ],
  /** What the group that runs the parks tells of itself. */
  parkBriefs: [
    {
      ID: 81,
      ParkName: '青屿产业运营集团',
      ParkShortName: '青屿集团',
      Address: '广东省深圳市南山区滨湖路1号青屿中心',
      ContactName: '何映川',
      ContactTel: '0755-00001010',
      ServiceTel: '0755-00001000',
      Summary: '<p>青屿产业运营集团运营着两座园区，为五百余家企业提供空间、政策与成长服务。</p>',
      Remarks: '<p>集团党委下设六个党支部。</p>',
    },
  ],
  companies: [
    { ID: 301, ParkID: 1, CustomerName: '青屿澄衡数字科技（集团）股份有限公司' },
    { ID: 302, ParkID: 1, CustomerName: '海岬智能装备有限公司' },
    { ID: 303, ParkID: 1, CustomerName: '拾光文化传播有限公司' },
    { ID: 304, ParkID: 1, CustomerName: '禾屿生物技术有限公司' },
    { ID: 305, ParkID: 2, CustomerName: '云栖谷新材料研究院有限公司' },
    { ID: 306, ParkID: 2, CustomerName: '北辰微光半导体有限公司' },
    ...COMPANIES.split(' ').map((name, i) => ({ ID: 311 + i, ParkID: 1, CustomerName: `${name}有限公司` })),
  ],
})
