/** The scenes of push messages. The ids 1 and 12 stand in one list on purpose. */
export const seedScenes = () => ({
  scenes: [
    { ID: 1, SceneName: '工单进度', SceneCode: 'WORKORDER' },
    { ID: 3, SceneName: '园区通知', SceneCode: 'ParkPush' },
    { ID: 5, SceneName: '订单消息', SceneCode: 'ORDER' },
    { ID: 7, SceneName: '活动提醒', SceneCode: 'ACTIVITY' },
    { ID: 12, SceneName: '互动消息', SceneCode: 'InteractiveMessage' },
    { ID: 13, SceneName: '系统消息', SceneCode: 'SYSTEM' },
  ],
})
