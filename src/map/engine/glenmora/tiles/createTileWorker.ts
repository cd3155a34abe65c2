import { getMapLibraryConfig } from './mapLibraryConfig'

/** Browsers start only scripts of the page's own site as workers. One of another site is loaded by a script of ours. */
export function createTileWorker(): Worker {
  const url = new URL(getMapLibraryConfig().workerUrl, window.location.href)
  if (url.origin === window.location.origin) return new Worker(url)
  const loader = new Blob([`importScripts(${JSON.stringify(url)})`], { type: 'text/javascript' })
  return new Worker(URL.createObjectURL(loader))
}
