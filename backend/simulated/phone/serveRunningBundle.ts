import app from '../../../package.json' with { type: 'json' }
import { readAppFile } from '../../site/readAppFile'
import { RUNNING_BUNDLE_COOKIE } from './runningBundle'

/**
 * The page of the bundle that the phone runs: the built app, with scripts that report that version as theirs. If the
 * version ends with "broken", the page has no scripts and never starts.
 */
export function toRunningBundle(request: Request, html: string): string {
  const cookie = new RegExp(`${RUNNING_BUNDLE_COOKIE}=([\\w.-]+)`)
  const version = cookie.exec(request.headers.get('Cookie') ?? '')?.[1]
  if (!version) return html
  if (version.endsWith('broken')) return html.replace(/<script type="module".*?<\/script>/, '')
  return html.replaceAll('"/assets/', `"/running-bundle/${version}/assets/`)
}

/** A file of the running bundle; null for other paths. */
export async function readRunningBundleFile(folder: string, path: string): Promise<Response | null> {
  const [, version, file] = /^\/running-bundle\/([\w.-]+)(\/assets\/.+)/.exec(path) ?? []
  const response = file ? await readAppFile(folder, file) : null
  if (!response || !file?.endsWith('.js')) return response
  return new Response((await response.text()).replaceAll(app.version, version!), response)
}
