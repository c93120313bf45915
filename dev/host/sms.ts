import { hostSettings } from '../../src/corekit/settings'
import { note } from './surface'

/** Requests that make the server send a short message. */
const SENDS_CODE = /\/(authorize\?|Send\w+)/

/** Shows what the stand-in server "sent" to the phone, right after the request that asked for it. */
export function showMessages(): void {
  new PerformanceObserver(list => {
    for (const { name, responseStatus } of list.getEntries() as PerformanceResourceTiming[]) {
      if (SENDS_CODE.test(name) && responseStatus < 400) void showLatest()
    }
  }).observe({ type: 'resource' })
}

async function showLatest(): Promise<void> {
  const answer = await fetch(new URL('__dev/sms', hostSettings.server.url))
  const latest = ((await answer.json()) as { mobile: string; text: string }[]).at(-1)
  if (latest) note(`短信 ${latest.mobile}：${latest.text}`, { seconds: 20 })
}
