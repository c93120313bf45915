/** What people do on the home screen. These events come with the first script, the large table of all others later. */
export const HomeEvents = {
  parkSwitch: { eventid: 'parkSwitch', eventLabel: '园区切换' },
  scan: { eventid: 'scan', eventLabel: '扫一扫' },
  highFrequencyApplicationClicks: { eventid: 'highFrequencyApplicationClicks', eventLabel: '高频应用点击次数' },
  parkPolicyListBrowse: { eventid: 'parkPolicyListBrowse', eventLabel: '政策列表浏览' },
  parkHeadlineListBrowse: { eventid: 'parkHeadlineListBrowse', eventLabel: '资讯列表浏览' },
} as const
