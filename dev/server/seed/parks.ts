export const seedParks = () => ({
  parks: [
    { ID: 1, ParkName: '青屿湾智慧产业园' },
    { ID: 2, ParkName: '云栖谷科创园' },
  ],
  companies: [
    { ID: 301, ParkID: 1, CustomerName: '青屿澄衡数字科技（集团）股份有限公司' },
    { ID: 302, ParkID: 1, CustomerName: '海岬智能装备有限公司' },
    { ID: 303, ParkID: 1, CustomerName: '拾光文化传播有限公司' },
    { ID: 304, ParkID: 1, CustomerName: '禾屿生物技术有限公司' },
    { ID: 305, ParkID: 2, CustomerName: '云栖谷新材料研究院有限公司' },
    { ID: 306, ParkID: 2, CustomerName: '北辰微光半导体有限公司' },
  ],
})
