/** The scenes that are pushed to phones. The ids 1 and 12 stand in one list on purpose. */
export const Scene = { SERVICE: 1, PARK: 3, INTERACTION: 12 } as const

export const seedScenes = () => ({
  scenes: [
    { ID: Scene.SERVICE, SceneName: '服务通知', SceneCode: 'WORKORDER' },
    { ID: Scene.PARK, SceneName: '园区推送', SceneCode: 'ParkPush' },
    { ID: 5, SceneName: '订单消息', SceneCode: 'ORDER' },
    { ID: 7, SceneName: '活动提醒', SceneCode: 'ACTIVITY' },
    { ID: Scene.INTERACTION, SceneName: '互动消息', SceneCode: 'InteractiveMessage' },
    { ID: 13, SceneName: '系统消息', SceneCode: 'SYSTEM' },
  ],
})
