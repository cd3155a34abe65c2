import { spawn } from 'node:child_process'
import { existsSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { expect, test } from '@playwright/test'

/** A piece of the gallery with a new query. */
const greet = (words: string) => `import { graphql } from 'react-relay'
const { params } = graphql\`query ${words}_Query { me { id } }\`
export default () => <p>{params.name}</p>
`

test('one command starts the app with its backend, and open pages show what is saved', async ({ page }) => {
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
    await page.goto(`${address}/gallery?only=Greeting`)
    // The gallery loads all of the app's files, and here each of them comes separately.
    await expect(page.getByText('Buttons').first()).toBeVisible({ timeout: 60_000 })
    expect((await page.request.get(`${address}/control/received`)).status()).toBe(200)

    // New files appear, as after a change of branches.
    folder = mkdtempSync('src/come-')
    const file = `${folder}/Greeting.gallery.tsx`
    writeFileSync(file, greet('Hello'))
    await expect(page.getByText('Hello_Query')).toBeVisible()
    // A page that reloads would forget the theme.
    await page.getByText('dark', { exact: true }).click()
    writeFileSync(file, greet('Welcome'))
    await expect(page.getByText('Welcome_Query')).toBeVisible()
    await expect(page.getByRole('radio', { name: 'dark' })).toBeChecked()

    rmSync(folder, { recursive: true })
    await expect.poll(() => existsSync('src/__generated__/Welcome_Query.graphql.ts')).toBe(false)
  } finally {
    if (folder) rmSync(folder, { recursive: true, force: true })
    command.kill()
  }
})
