import { spawn } from 'node:child_process'
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { expect, test } from '@playwright/test'

test('one command starts the app on its own backend, and builds it anew when its code changes', async ({
  page,
}) => {
  // It builds the app twice. By its file's name it is one of the first, so that nobody waits for it alone at the end.
  test.slow()
  const command = spawn(process.execPath, ['--import', 'tsx', 'scripts/start.ts'], {
    env: { ...process.env, PORT: '0' },
    stdio: ['ignore', 'pipe', 'inherit'],
  })
  let folder = ''
  try {
    let output = ''
    command.stdout.on('data', (data) => {
      output += data
    })
    await expect.poll(() => output, { timeout: 120_000 }).toMatch(/http:\S+\s/)
    const [address] = /http:\S+/.exec(output)!
    await page.goto(`${address}/gallery?only=Buttons`)
    await expect(page.getByText('Buttons').first()).toBeVisible()
    expect((await page.request.get(`${address}/control/received`)).status()).toBe(200)

    // New files appear, as after a change of branches.
    const isReloaded = page.waitForEvent('load')
    folder = mkdtempSync('src/come-')
    writeFileSync(`${folder}/new.ts`, '')
    await isReloaded
  } finally {
    command.kill()
    if (folder) rmSync(folder, { recursive: true })
  }
})
