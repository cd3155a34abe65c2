// @vitest-environment node
import { mkdirSync, mkdtempSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { expect, it } from 'vitest'
import { licenseNotice, workerLicenses } from './licenseNotice'

/** A project with these packages, each with its own licence text if it has one. */
function install(packages: Record<string, string>): string {
  const modules = join(mkdtempSync(join(tmpdir(), 'licenses-')), 'node_modules')
  for (const [name, text] of Object.entries(packages)) {
    mkdirSync(join(modules, name), { recursive: true })
    writeFileSync(join(modules, name, 'package.json'), JSON.stringify({ name, license: 'MIT' }))
    if (text) writeFileSync(join(modules, name, 'LICENSE.md'), text)
  }
  return modules
}

/** The notice for a bundle made from these files. */
function write(moduleIds: string[], originalFileNames: string[] = []): string {
  let notice = ''
  const context = {
    emitFile: ({ source }: { source: string }) => {
      notice = source
    },
    error: (message: string) => {
      throw new Error(message)
    },
  }
  const bundle = { 'a.js': { type: 'chunk', moduleIds }, 'a.woff2': { type: 'asset', originalFileNames } }
  Reflect.apply(licenseNotice().generateBundle as () => void, context, [{}, bundle])
  return notice
}

it('lists each package in the build once, including fonts, with the text of its licence', () => {
  const modules = install({
    zebra: 'Of Zoe\r\n\r\nDo as you like.\n',
    '@fonts/ant': 'Of Ann',
    unused: 'Of Una',
  })
  const notice = write(
    ['/src/main.ts', `${modules}/zebra/a.js`, `${modules}/zebra/b/c.js`, `\0${modules}/unused/a.js`],
    [`${modules}/@fonts/ant/files/ant.woff2`],
  )
  const entries =
    '@fonts/ant\nMIT\n\n\n\n\nOf Ann\n\n\n\nzebra\nMIT\n\n\n\n\nOf Zoe\n\nDo as you like.\n\n\n\nGoogle Maps'
  expect(notice.slice(0, entries.length)).toBe(entries)
})

it('lists the packages of workers, which are built before the page', () => {
  const modules = install({ spider: 'Of Sue' })
  const bundle = { 'worker.js': { type: 'chunk', moduleIds: [`${modules}/spider/a.js`] } }
  Reflect.apply(workerLicenses().generateBundle as () => void, {}, [{}, bundle])
  expect(write([])).toContain('spider\nMIT\n\n\n\n\nOf Sue')
})

it('asks for the text of a licence that a package lacks', () => {
  const modules = install({ '@math.gl/core': '', bare: '' })
  expect(write([`${modules}/@math.gl/core/a.js`])).toContain('Permission is hereby granted')
  expect(() => write([`${modules}/bare/a.js`])).toThrow('bare comes without the text of its licence')
})
