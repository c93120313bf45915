import { type Server, createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { ParkServer, ROOT } from './core/parkServer'

export { ParkServer }
export { CLIENT, OAUTH_PATH } from './settings'

/** A park on a port of its own, for tests: `url` is the server's root. */
export async function startParkServer() {
  const park = new ParkServer()
  const server: Server = createServer(park.handle)
  await new Promise<void>(resolve => server.listen(0, '127.0.0.1', resolve))
  const close = () => {
    server.closeAllConnections()
    return new Promise(resolve => server.close(resolve))
  }
  return { park, url: `http://127.0.0.1:${(server.address() as AddressInfo).port}${ROOT}`, close }
}
