import type { FilesystemPlugin } from '@capacitor/filesystem'
import { SimulatedError } from '../../arrangedAnswer'
import type { Phone, Simulated } from '../Phone'

export function Filesystem({ state }: Phone) {
  const toUri = ({ path, directory }: { path: string; directory?: string }) =>
    directory ? `file:///${directory}/${path}` : path

  const read = (uri: string) => {
    const content = state.files[uri]
    if (content === undefined)
      throw new SimulatedError(`File at '${uri}' does not exist.`, 'OS-PLUG-FILE-0008')
    return content
  }

  return {
    getUri: (options) => ({ uri: toUri(options) }),
    async downloadFile({ url }) {
      // The host in the address is made up. Its paths are served by the backend that serves this page.
      const path = new URL(url).pathname
      if (!(await fetch(path)).ok) throw new Error(`Failed to download from: ${url}`)
      return { path }
    },
    readFile: (options) => ({ data: read(toUri(options)) }),
    stat: (options) => {
      const uri = toUri(options)
      return { type: 'file', name: uri.split('/').at(-1)!, size: read(uri).length, mtime: 0, uri }
    },
  } satisfies Simulated<FilesystemPlugin>
}
