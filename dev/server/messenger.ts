import { get } from './core/route'

export const messengerRoutes = [
  // The messenger accepts a page only with a signature of its address.
  get('WechatMP/JsApi/GetConfig', ({ query }) => ({
    appId: 'stand-in',
    timestamp: Math.floor(Date.now() / 1000),
    nonceStr: 'once',
    signature: `signed ${query.text('url')}`,
  })),
]
