import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { type AddressInfo, createServer } from 'node:net'
import type { Readable } from 'node:stream'
import { expect } from '@playwright/test'
import { sendCommand } from './sendCommand'

async function findFreePort(): Promise<number> {
  const server = createServer().listen(0, '127.0.0.1')
  await once(server, 'listening')
  const { port } = server.address() as AddressInfo
  server.close()
  return port
}

/** Starts the browser on a screen of its own. `session` is the driver's address for it. */
export async function startWebKit() {
  const screen = ['-displayfd', '3', '-screen', '0', '1000x1000x24', '-nolisten', 'tcp']
  const display = spawn('Xvfb', screen, { stdio: ['ignore', 'ignore', 'ignore', 'pipe'] })
  const [number] = await once(display.stdio[3] as Readable, 'data')
  const port = await findFreePort()
  const env = {
    ...process.env,
    DISPLAY: `:${String(number).trim()}`,
    GDK_BACKEND: 'x11',
    // Without a graphics card, the threads that paint by OpenGL sometimes crash.
    WEBKIT_SKIA_ENABLE_CPU_RENDERING: '1',
  }
  const driver = spawn('WebKitWebDriver', [`--port=${port}`], { env, stdio: 'ignore' })
  const address = `http://127.0.0.1:${port}`
  await expect(() => fetch(`${address}/status`)).toPass()

  const capabilities = { alwaysMatch: { 'webkitgtk:browserOptions': { args: ['--automation'] } } }
  const { sessionId } = await sendCommand('POST', `${address}/session`, { capabilities })
  const session = `${address}/session/${sessionId}`
  return {
    session,
    close() {
      // Without its screen, the browser ends by itself.
      driver.kill()
      display.kill()
    },
  }
}
