import { spawn } from 'node:child_process'
import { existsSync, readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { generate } from '../build/codegen'

const reports = {
  vitest: join(tmpdir(), `quillmar-vitest-${process.pid}.json`),
  journeys: join(tmpdir(), `quillmar-journeys-${process.pid}.json`),
}

const brokenSteps: string[] = []

/** Runs one of the project's tools. A failure does not keep the others from running. */
const run = (command: string, env: Record<string, string> = {}) =>
  new Promise<void>((ended) => {
    console.log(`\n> ${command}`)
    const child = spawn(`npx ${command}`, { shell: true, stdio: 'inherit', env: { ...process.env, ...env } })
    child.on('close', (code) => {
      if (code !== 0) brokenSteps.push(command)
      ended()
    })
  })

const readReport = (file: string) => {
  const report = existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : undefined
  rmSync(file, { force: true })
  return report
}

await generate()
await run('tsc -p .')
await run('biome check .')
await run(`vitest run --reporter=default --reporter=json --outputFile.json=${reports.vitest}`)
await run('vite build --mode backend')
await run('playwright test', { JOURNEYS_REPORT: reports.journeys })

const vitest = readReport(reports.vitest)
const journeys = readReport(reports.journeys)?.stats
const passed = (vitest?.numPassedTests ?? 0) + (journeys?.expected ?? 0)
const failed = (vitest?.numFailedTests ?? 0) + (journeys?.unexpected ?? 0) + (journeys?.flaky ?? 0)

for (const command of brokenSteps) console.log(`\nFailed: ${command}`)
console.log(`\n${passed} passed, ${failed} failed`)
process.exitCode = brokenSteps.length || failed || !passed ? 1 : 0
