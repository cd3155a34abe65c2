import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { existsSync, mkdtempSync, readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join, relative } from 'node:path'
import { stripVTControlCharacters } from 'node:util'
import type { JSONReport, JSONReportSuite } from '@playwright/test/reporter'
import type { JsonTestResults } from 'vitest/reporters'

const reports = mkdtempSync(join(tmpdir(), 'quillmar-test-'))
const unitReport = join(reports, 'unit.json')
const journeysReport = join(reports, 'journeys.json')
const env: NodeJS.ProcessEnv = {
  ...process.env,
  LONG_TEST_TIMEOUTS: 'true',
  PLAYWRIGHT_JSON_OUTPUT_FILE: journeysReport,
}

let passed = 0
const failures: string[] = []

interface TestResults {
  passed: number
  failures: string[]
}

/** Runs one of the project's tools. After a failure, the others still run. */
async function run(command: string, readResults = (): TestResults => ({ passed: 0, failures: [] })) {
  console.log(`\n> ${command}`)
  const [code] = await once(spawn(`npx ${command}`, { shell: true, stdio: 'inherit', env }), 'close')
  const results = readResults()
  passed += results.passed
  failures.push(...results.failures)
  // A tool can also fail without a failed test: because of a wrong type, a failed build or an error between two tests.
  if (code !== 0 && !results.failures.length) failures.push(command)
}

/** A tool that fails early writes no report. */
const readReport = (file: string) => (existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : {})

const describeFailure = (test: string, message = '') =>
  [test, ...stripVTControlCharacters(message).split('\n').slice(0, 8)].join('\n    ')

function readUnitTests(): TestResults {
  const { numPassedTests = 0, testResults = [] }: Partial<JsonTestResults> = readReport(unitReport)
  const failures = testResults.flatMap(({ name, status, message, assertionResults }) => {
    const file = relative('', name)
    const failedTests = assertionResults.filter(({ status }) => status === 'failed')
    // A test file that doesn't load, or whose set-up fails, has no failed test.
    if (status === 'failed' && !failedTests.length) return describeFailure(file, message)
    return failedTests.map((test) => describeFailure(`${file} > ${test.fullName}`, test.failureMessages?.[0]))
  })
  return { passed: numPassedTests, failures }
}

function readJourneys(): TestResults {
  const { stats, suites = [], errors = [] }: Partial<JSONReport> = readReport(journeysReport)
  const failures = suites.flatMap(readSuite).map((failure) => `journeys/${failure}`)
  // A test file that doesn't load is in no suite.
  failures.push(...errors.map(({ message }) => describeFailure('journeys', message)))
  return { passed: stats?.expected ?? 0, failures }
}

/** The failed journeys of a file, or of a group in it. */
function readSuite({ title, specs, suites = [] }: JSONReportSuite): string[] {
  const failures = specs.flatMap(({ title, tests }) =>
    tests
      .filter(({ status }) => status === 'unexpected')
      .map(({ projectName, results }) =>
        describeFailure(
          `${title} [${projectName}]`,
          results[0]?.errors.map(({ message }) => message).join('\n'),
        ),
      ),
  )
  return [...failures, ...suites.flatMap(readSuite)].map((failure) => `${title} > ${failure}`)
}

// All of these need the GraphQL types, so they are written once, beforehand.
await run('tsx build/codegen.ts')
env.GRAPHQL_IS_COMPILED = 'true'
await Promise.all([
  run('vite build --mode backend --logLevel warn'),
  run('tsc -p .'),
  run('biome check .'),
  run(
    `vitest run --silent=passed-only --reporter=default --reporter=json --outputFile.json="${unitReport}"`,
    readUnitTests,
  ),
])
// One of the journeys starts the app from scratch.
delete env.GRAPHQL_IS_COMPILED
// Traces of all journeys would take an eighth of the time. A journey that fails when run alone keeps one.
await run('playwright test --trace=off --reporter=list,json', readJourneys)

rmSync(reports, { recursive: true })
for (const failure of failures) console.log(`\nFailed: ${failure}`)
console.log(`\n${passed} passed, ${failures.length} failed`)
process.exitCode = failures.length ? 1 : 0
