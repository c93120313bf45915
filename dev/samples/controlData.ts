/**
 * Fixed choices for the sample controls: kinds of repair, areas with their cities, and services.
 */
export const kinds = [
  { label: '水电维修', value: 3 },
  { label: '空调与通风', value: 5 },
  { label: '公共区域保洁', value: 7 },
  { label: '电梯与货梯故障（含轿厢内对讲无法接通）', value: 9 },
]

/**
 * City values derive from the area's id and position: 无锡市, second under 32, becomes "3202,无锡市".
 * Without cities, children is an empty list.
 */
const area = (id: number, name: string, cities: string[] = []) => ({
  label: name,
  value: `${id},${name}`,
  children: cities.map((city, i) => ({ label: city, value: `${id * 100 + i + 1},${city}` })),
})

export const areas = [
  area(11, '北京市'),
  area(32, '江苏省', ['南京市', '无锡市', '苏州市']),
  area(33, '浙江省', ['杭州市', '宁波市', '温州市', '嘉兴市']),
  area(53, '云南省', ['昆明市', '西双版纳傣族自治州']),
]

export const services = [
  { name: '功能异常', hint: '页面打不开、闪退或数据不对' },
  { name: '使用建议', hint: '用得不够顺手，或者希望增加新的服务' },
  { name: '物业服务与园区环境', hint: '' },
  { name: '其他', hint: '暂不受理' },
]
