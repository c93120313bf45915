import { beforeEach, expect, test, vi } from 'vitest'
import { activityService } from './activity'
import { articleService } from './article'
import { cashInvoiceService } from './cash'
import { circleService } from './circle'
import { globalService } from './global'
import { FollowType, interactiveFollowService, interactiveTopicService } from './interactive'
import { memberCertifyService, memberDailyCheckService, memberService } from './member'
import { mobileAppAppModuleService } from './mobileApp'
import { notificationService } from './notification'
import { operationOperationService } from './operation'
import { parkService } from './park'
import { qqService } from './qq'
import { resourceOrderService, resourceResourceService, resourceRoomIndexService } from './resource'
import { surveyAnswerService } from './survey'
import { workOrderService } from './workOrder'

let request: string

beforeEach(() => {
  Object.assign(window, { server: { url: 'https://park.test/' } })
  vi.stubGlobal('fetch', async (address: string, { method, body }: RequestInit) => {
    request = `${method} ${address.replace('https://park.test/', '')}${typeof body === 'string' ? ` ${body}` : ''}`
    return new Response('', { status: 500 })
  })
})

const article = { BindTableName: 'STDArticle', BindTableID: 7 }
const config = {
  AccountID: 1,
  CurrentParkID: 2,
  CurrentParkName: '',
  MemberRoleID: 1,
  MemberRole: '公众会员',
  MemberRoleTagValue: 1,
} as const

// The person is told of a failed write, so each must know whether it is one: the verb often misleads.
test.each<[string, boolean, () => Promise<unknown>]>([
  ['GET Park/Index/GetPaged', false, () => parkService.get()],
  [
    'GET MobileApp/AppModule/GetHomeModules/Root?ParkID=2&HomeMenusCode=HomeMenus2',
    false,
    () => mobileAppAppModuleService.getHomeModules({ ParkID: 2, HomeMenusCode: 'HomeMenus2' }, 'Root'),
  ],
  ['GET Circle/Index/Join/5?id=5&parkID=2', true, () => circleService.Join({ id: 5, parkID: 2 })],
  ['POST Circle/Index/PostViews/5', false, () => circleService.PostViews(5)],
  [
    'GET Interactive/Follow/Follow?BindTableName=STDArticle&BindTableID=7&followType=20',
    true,
    () => interactiveFollowService.follow({ ...article, followType: FollowType.LikeArticle }),
  ],
  ['DELETE Interactive/Topic/Delete/9', true, () => interactiveTopicService.deletListItem({ ID: 9 })],
  ['GET Member/DailyCheck/IntegralSign', true, () => memberDailyCheckService.getIntegralSign()],
  [`PUT Member/Index/config ${JSON.stringify(config)}`, false, () => memberService.config(config)],
  ['PUT Member/Certify/Delete/4', true, () => memberCertifyService.CertifyUntying({ certifyID: 4 })],
  [
    'POST Global/Index/GetBrowses {"BindTableName":"STDArticle","BindTableIDs":[7]}',
    false,
    () => globalService.GetBrowses({ BindTableName: 'STDArticle', BindTableIDs: [7] }),
  ],
  [
    'POST Operation/Operation/Share {"bindTableID":7,"bindTableName":"STDArticle","ViewCode":"Article_Share"}',
    false,
    () => operationOperationService.share({ bindTableID: 7, bindTableName: 'STDArticle', ViewCode: 'Article_Share' }),
  ],
  [
    'POST Notification/Index/ReadAll?notificationType=1&sceneID=12',
    true,
    () => notificationService.readAllNotification({ notificationType: '1', sceneID: 12 }),
  ],
  [
    'POST Survey/Answer/Save/?userID=0 {"SurveyID":41}',
    true,
    () => surveyAnswerService.saveSurvey({ survey: { SurveyID: 41 }, userId: 0 }),
  ],
  ['POST QQ/Index/Bind?openID=a%26b%2F%3D', true, () => qqService.bindQQAccount({ openID: 'a&b/=' })],
  [
    'POST Resource/Resource/GetRoomResource/7 {"ResourceType":3,"ResourceIDs":[7]}',
    false,
    () => resourceResourceService.getResourceDetail(7, { ResourceType: 3, ResourceIDs: [7] }),
  ],
  [
    'GET Resource/RoomIndex/GetBuildings/4?parkID=2',
    false,
    () => resourceRoomIndexService.getBuildinds(4, { parkID: 2 }),
  ],
  ['GET Resource/Order/CancelOrder?id=3', true, () => resourceOrderService.cancelOrder({ id: 3 })],
  ['GET Resource/Order/AgainRefund?orderID=3', true, () => resourceOrderService.reRefundOrder({ orderID: 3 })],
  [
    'PUT Cash/Invoice/Put/6 {"id":6,"Title":"甲"}',
    true,
    () => cashInvoiceService.modifyITitle({ id: 6, data: { id: 6, Title: '甲' } }),
  ],
  ['GET WorkOrder/Index/GetByUser?ParkID=2&IsStateOrder=true', false, () => workOrderService.getByUser({ ParkID: 2 })],
  [
    'POST WorkOrder/Index/Cancel/3 "不需要了"',
    true,
    () => workOrderService.cancelApplay({ orderID: 3, remark: '不需要了' }),
  ],
  ['PUT Article/Index/View/7', false, () => articleService.addView(7)],
  [
    'POST Activity/Index/Regist/?activityID=5&ParkID=2 {"activityID":5,"ParkID":2,"ContactName":"甲"}',
    true,
    () => activityService.regist({ activityID: 5, ParkID: 2, ContactName: '甲' }),
  ],
  [
    'PUT Activity/Index/SignIn/9?status=1 {"id":9,"status":1}',
    true,
    () => activityService.signIn({ id: 9, status: 1 }),
  ],
])('%s', async (expected, write, send) => {
  await expect(send()).rejects.toMatchObject({ write })
  expect(request).toBe(expected)
})
