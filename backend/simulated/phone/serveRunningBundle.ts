import app from '../../../package.json' with { type: 'json' }
import { readAppFile } from '../../site/readAppFile'
import { RUNNING_BUNDLE_COOKIE } from './runningBundle'

/** Where the app's code has its version. */
const VERSION_MODULE = '/src/core/config/build.ts'

/**
 * The page of the bundle that the phone runs: the app's page, with scripts that report the bundle's version as theirs.
 * If the version ends with "broken", the page has no scripts and never starts.
 */
export function toRunningBundle(request: Request, html: string): string {
  const cookie = new RegExp(`${RUNNING_BUNDLE_COOKIE}=([\\w.-]+)`)
  const version = cookie.exec(request.headers.get('Cookie') ?? '')?.[1]
  if (!version) return html
  if (version.endsWith('broken')) return html.replaceAll(/<script type="module".*?<\/script>/gs, '')
  const folder = `/running-bundle/${version}`
  // If the app isn't built, this replaces the module with the version.
  const imports = JSON.stringify({ imports: { [VERSION_MODULE]: folder + VERSION_MODULE } })
  return html
    .replace('<head>', `<head><script type="importmap">${imports}</script>`)
    .replaceAll('"/assets/', `"${folder}/assets/`)
}

/** A file of the running bundle; null for other paths. */
export async function readRunningBundleFile(folder: string, path: string): Promise<Response | null> {
  const [, version, file] = /^\/running-bundle\/([\w.-]+)(\/.+)/.exec(path) ?? []
  if (file === VERSION_MODULE) {
    const code = `export * from '${VERSION_MODULE}?built-in'\nexport const JS_VERSION = '${version}'`
    return new Response(code, { headers: { 'Content-Type': 'text/javascript' } })
  }
  const response = file ? await readAppFile(folder, file) : null
  if (!response || !file?.endsWith('.js')) return response
  return new Response((await response.text()).replaceAll(app.version, version!), response)
}
