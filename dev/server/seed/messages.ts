import { moment } from './dates'

/** Whom, in which park, of which scene, what, and whether it has been read. */
const MESSAGES: [accountID: number, parkID: number, sceneID: number, subject: string, days: number, isRead: boolean][] =
  [
    [1001, 1, 1, '您的物业报修已派单', 0, false],
    [1001, 1, 3, '园区二期地库将于本周六停水检修', -1, false],
    [1001, 1, 12, '周屿安回复了您的评论', -2, true],
    [1002, 1, 3, '园区二期地库将于本周六停水检修', -1, false],
  ]

export const seedMessages = () => ({
  messages: MESSAGES.map(([accountID, ParkID, SceneID, Subject, days, IsRead], i) => ({
    accountID,
    ParkID,
    Delivery: { ID: 9001 + i, IsRead },
    Message: {
      SceneID,
      NotificationType: 1,
      Subject,
      SendTime: moment(days, '09:40'),
      InputTime: moment(days, '09:40'),
    },
    Content: { Summary: `<p>${Subject}</p>` },
  })),
})
