import { memoize } from 'es-toolkit'
import { getMapLibraryConfig } from './mapLibraryConfig'

/** The address of a script that loads another one. It stays valid as long as the page is open. */
const createLoader = memoize((url: string): string =>
  URL.createObjectURL(new Blob([`importScripts(${JSON.stringify(url)})`], { type: 'text/javascript' })),
)

/** Browsers only start workers from the page's own site. One from another site is loaded by a script of ours. */
export function createTileWorker(): Worker {
  const url = new URL(getMapLibraryConfig().workerUrl, window.location.href)
  if (url.origin !== window.location.origin) return new Worker(createLoader(url.href))
  // Only a build puts the worker into one file. In development, its code imports other files.
  return new Worker(url, { type: 'module' })
}
