import { createHash } from 'node:crypto'
import type { Subject } from '../subject'

/** The made-up host of the bundles. The simulated phone requests its paths from the backend. */
const HOST = 'https://bundles.quillmar.example'
const FOLDER = '/bundles/'

/** The content of a bundle's file. A real one would be a zip file with the built app. */
const createFile = (version: string) => `Quillmar ${version}`

const getUrl = (version: string) => {
  const checksum = createHash('sha256').update(createFile(version)).digest('hex')
  return `${HOST}${FOLDER}${version}.zip#checksum=${checksum}`
}

interface Updates {
  /** The version that phones should run; null if the one that they have is fine. */
  version: string | null
}

export const updates: Subject<Updates> = {
  createData: () => ({ version: null }),
  fields: {
    Query: {
      appUpdate(_source, { input }, { data }) {
        const { version } = data.updates
        if (!version || version === input.jsVersion) return { isUpToDate: true, bundle: null }
        return { isUpToDate: false, bundle: { version, url: getUrl(version) } }
      },
    },
  },
  routes: {
    [FOLDER](request, { updates }) {
      const [, version] = /([^/]+)\.zip$/.exec(new URL(request.url).pathname) ?? []
      if (!version || version !== updates.version) return new Response('Not found', { status: 404 })
      return new Response(createFile(version), { headers: { 'Content-Type': 'application/zip' } })
    },
  },
}
