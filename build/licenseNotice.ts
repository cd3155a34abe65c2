import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import type { Plugin, Rolldown } from 'vite'

/** The data on the maps and behind the place search, each with its owner's page about the licence. */
const DATA = [
  ['Google Maps: map and address data © Google', 'https://www.google.com/help/legalnotices_maps/'],
  ['Mapbox: maps © Mapbox', 'https://www.mapbox.com/about/maps/'],
  [
    'OpenStreetMap: map and address data © OpenStreetMap contributors',
    'https://www.openstreetmap.org/copyright',
  ],
]

/** The folders of all packages that the bundle takes code or files, such as fonts, from. */
function findPackages(bundle: Rolldown.OutputBundle): string[] {
  const sources = Object.values(bundle).flatMap((file) =>
    file.type === 'chunk' ? file.moduleIds : file.originalFileNames,
  )
  // Modules that the bundler makes up begin with "\0".
  const files = sources.filter((source) => !source.startsWith('\0'))
  const folders = files.flatMap((file) => /^.*node_modules\/(@[^/]+\/)?[^/]+/.exec(file)?.[0] ?? [])
  return [...new Set(folders)]
}

/** For packages that come without a licence text, `build/licenses` has one, named after their scope. */
function readText(folder: string, name: string): string | undefined {
  const own = readdirSync(folder).find((file) => /^(licen[cs]e|copying)/i.test(file))
  const file = own ? join(folder, own) : join(import.meta.dirname, 'licenses', `${name.split('/')[0]}.txt`)
  return existsSync(file) ? readFileSync(file, 'utf8').replaceAll('\r', '').trim() : undefined
}

/** The folders of all packages that workers take code from. Workers are built separately, before the page. */
const workerPackages = new Set<string>()

/** Add it to the plugins for workers, so that the notice includes their packages. */
export const workerLicenses = (): Plugin => ({
  name: 'worker-licenses',
  generateBundle(_, bundle) {
    for (const folder of findPackages(bundle)) workerPackages.add(folder)
  },
})

/** The folders of all packages that the app might load. Only a build knows which ones it does. */
function findInstalledPackages(): string[] {
  const { packages } = JSON.parse(readFileSync('package-lock.json', 'utf8'))
  return Object.keys(packages).filter((folder) => folder && !packages[folder].dev && existsSync(folder))
}

/** The notice for these packages and the maps' data. `onMissing` gets the name of each package without a text. */
function writeNotice(folders: string[], onMissing = (_name: string) => {}): string {
  const packages = folders.map((folder) => {
    const { name, license } = JSON.parse(readFileSync(join(folder, 'package.json'), 'utf8'))
    const text = readText(folder, name)
    if (!text) onMissing(name)
    return `${name}\n${license}\n\n\n\n\n${text}`
  })
  const data = DATA.map((lines) => lines.join('\n'))
  return `${[...new Set(packages.sort()), ...data].join('\n\n\n\n')}\n`
}

/**
 * Writes "licenses.txt", the notice for all open-source packages in the build. A package without a text fails the
 * build.
 */
export const licenseNotice = (): Plugin => ({
  name: 'license-notice',
  generateBundle(_, bundle) {
    const source = writeNotice([...findPackages(bundle), ...workerPackages], (name) =>
      this.error(`${name} comes without the text of its licence: add it to build/licenses`),
    )
    this.emitFile({ type: 'asset', fileName: 'licenses.txt', source })
  },
  configureServer({ middlewares }) {
    middlewares.use('/licenses.txt', (_, response) => {
      response.setHeader('Content-Type', 'text/plain; charset=utf-8')
      response.end(writeNotice(findInstalledPackages()))
    })
  },
})
