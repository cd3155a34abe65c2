import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { existsSync, mkdtempSync, readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { sum } from 'es-toolkit'

const reports = mkdtempSync(join(tmpdir(), 'quillmar-test-'))
const unitReport = join(reports, 'unit.json')
const journeysReport = join(reports, 'journeys.json')
const env = { ...process.env, LONG_TEST_TIMEOUTS: 'true', PLAYWRIGHT_JSON_OUTPUT_FILE: journeysReport }

let passed = 0
let failed = 0
const brokenTools: string[] = []

/** Runs one of the project's tools. A failure does not keep the others from running. */
async function run(command: string, countTests = () => [0, 0]) {
  console.log(`\n> ${command}`)
  const [code] = await once(spawn(`npx ${command}`, { shell: true, stdio: 'inherit', env }), 'close')
  const [passes = 0, failures = 0] = countTests()
  passed += passes
  // A tool can break without a failed test: by a wrong type, a build that stops, an error between two tests.
  failed += code === 0 ? failures : Math.max(failures, 1)
  if (code !== 0) brokenTools.push(command)
}

/** A tool that breaks early leaves no report. */
const readReport = (file: string) => (existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : null)

function countUnitTests(): number[] {
  const report = readReport(unitReport)
  if (!report) return []
  const failures = report.testResults.map(({ status, assertionResults }: UnitTestFile) => {
    const failedTests = assertionResults.filter(({ status }) => status === 'failed').length
    // A file that does not load, or whose set-up fails, has no failed test.
    return status === 'failed' ? Math.max(failedTests, 1) : 0
  })
  return [report.numPassedTests, sum(failures)]
}
interface UnitTestFile {
  status: string
  assertionResults: { status: string }[]
}

function countJourneys(): number[] {
  const report = readReport(journeysReport)
  return report ? [report.stats.expected, report.stats.unexpected + report.errors.length] : []
}

// The build comes first, since it also writes the GraphQL types.
await run('vite build --mode backend')
await run('tsc -p .')
await run('biome check .')
await run(`vitest run --reporter=default --reporter=json --outputFile.json="${unitReport}"`, countUnitTests)
await run('playwright test --reporter=list,json', countJourneys)

rmSync(reports, { recursive: true })
for (const command of brokenTools) console.log(`\nFailed: ${command}`)
console.log(`\n${passed} passed, ${failed} failed`)
process.exitCode = failed ? 1 : 0
