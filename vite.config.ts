import { defineConfig } from 'vite'
import { standIns } from './dev/standIns'
import { iconSprite } from './tools/iconSprite'
import { outsideScripts } from './tools/outsideScripts'
import { readings } from './tools/readings'
import { sizes } from './tools/sizes'

const port = Number(process.env.PORT ?? 5173)

export default defineConfig({
  base: './',
  resolve: { tsconfigPaths: true },
  plugins: [iconSprite(), readings(), outsideScripts(), sizes(), standIns()],
  // The park server beside the app allows pages of other addresses as little as a real one does by itself.
  server: { port, strictPort: process.env.PORT !== undefined, host: '127.0.0.1', cors: false },
  preview: { port, host: '127.0.0.1', cors: false },
  // Small pictures within the first script would hold up its start; as files they come beside it.
  // The browser views of phones of 2021 and later.
  build: { reportCompressedSize: false, assetsInlineLimit: 0, target: ['safari15.4', 'chrome93'] },
})
