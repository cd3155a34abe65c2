import { memoize } from 'es-toolkit'
import { getMapLibraryConfig } from './mapLibraryConfig'

/** The address of a script that loads another one. It stays as long as the page. */
const createLoader = memoize((url: string): string =>
  URL.createObjectURL(new Blob([`importScripts(${JSON.stringify(url)})`], { type: 'text/javascript' })),
)

/** Browsers start only scripts of the page's own site as workers. One of another site is loaded by a script of ours. */
export function createTileWorker(): Worker {
  const url = new URL(getMapLibraryConfig().workerUrl, window.location.href)
  if (url.origin !== window.location.origin) return new Worker(createLoader(url.href))
  // Only a build puts the worker into one file. As it stands, its code imports other files.
  return new Worker(url, { type: 'module' })
}
