import type { HtmlTagDescriptor, Plugin } from 'vite'

/** Settings of the build that hold the addresses of scripts from elsewhere. The app starts without any of them. */
const SCRIPTS = [
  { setting: 'VITE_BRIDGE_SHIM', attrs: {} },
  { setting: 'VITE_MESSENGER_SDK', attrs: { async: true } },
  { setting: 'VITE_MAP_SCRIPT', attrs: { async: true } },
  { setting: 'VITE_STATISTICS_SCRIPT', attrs: { async: true, name: 'MtaLinkH5' } },
]

/** Puts the scripts of the host, the messenger, the map and the statistics in front of the app. */
export function outsideScripts(): Plugin {
  let settings: Record<string, unknown> = {}
  return {
    name: 'outside-scripts',
    configResolved: config => void (settings = config.env),
    transformIndexHtml: () =>
      SCRIPTS.flatMap<HtmlTagDescriptor>(({ setting, attrs }) => {
        const src = settings[setting]
        return typeof src === 'string' && src
          ? [{ tag: 'script', attrs: { src, ...attrs }, injectTo: 'body-prepend' }]
          : []
      }),
  }
}
