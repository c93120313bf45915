/*
 * Lays out the projects of the parks, the buildings in them and a cover picture for each project.
 * Project ids are counted from the rows of a table, while buildings name their project by a fixed
 * id, and rooms go from building to project to find their park. The order of the rows therefore
 * holds these links together.
 */
import type { SpaceProject } from '../../../src/services/resource'
import type { Picture } from './records'

/** The projects of a park: groups of buildings with rooms, work stations and places for advertisements. */
interface StoredSpaceProject extends SpaceProject {
  ParkID: number
}

type Row = [parkID: number, name: string, abbr: string, address: string, area?: number, parking?: number]

/** So many that the first park fills more than a page. */
const ROWS: Row[] = [
  [1, '青屿湾一期', '一期', '滨湖路18号', 86_500, 620],
  [1, '青屿湾二期（滨水科创园）', '二期', '滨湖路26号，南临青屿湾水岸步道', 124_000, 980],
  [2, '云栖谷孵化中心', '孵化中心', '云栖路3号', 18_200, 96],
  [1, '青屿湾三期人才公寓', '人才公寓', '望潮街2号'],
  ...['听涛', '归帆', '拾贝', '望舒', '观澜', '汀兰', '揽月', '踏浪', '枕海', '扬帆', '凌波', '临风'].map(
    (name, i): Row => [1, `${name}产业楼`, name, `望潮街${10 + i * 2}号`, 6200 + i * 480, 40 + i * 6],
  ),
]

const INTRODUCTION = `<p>由三栋研发办公楼与一座会展中心组成，<b>首层通透</b>，二层以连廊相接，雨天也能从地铁口走到工位。</p>
<p>园内有共享会议室、联合办公区、多功能厅与滨水草坪，入驻企业可在线预订；物业、法务与人才服务都在一楼大厅办理。每周四下午安排集中看房，工程师现场讲解荷载、层高与供电条件。</p>`

export const PROJECTS = ROWS.map(([ParkID, ProjectName, ProjectAbbr, Address, BuildingArea, ParkingNum], i) => {
  // BUILDINGS relies on 51, 52 and 53 being the first three rows, so new rows belong at the end.
  const ID = 51 + i
  const project: StoredSpaceProject = { ID, ParkID, ProjectName, ProjectAbbr, Address, BuildingArea, ParkingNum }
  // From the fourth project on, the Introduction field is absent, not empty.
  return i < 3 ? { ...project, Introduction: INTRODUCTION } : project
})

export const BUILDINGS = [
  { ID: 61, ProjectID: 51, BuildingName: 'A座创新中心' },
  { ID: 62, ProjectID: 51, BuildingName: 'B座人才发展与企业服务中心' },
  { ID: 63, ProjectID: 52, BuildingName: 'C座会展中心' },
  { ID: 64, ProjectID: 52, BuildingName: 'D座数字文创楼' },
  { ID: 65, ProjectID: 53, BuildingName: '1号孵化楼' },
]

const DRAWINGS = ['park.svg', 'desks.svg', 'valley.svg', 'room-lounge.svg']

export const PROJECT_PICTURES = PROJECTS.map(({ ID }, i): Picture => {
  // The drawings repeat after four: project 55, at place 4, gets park.svg again.
  return [DRAWINGS[i % DRAWINGS.length]!, 'KXRoomProject', ID, '1']
})
