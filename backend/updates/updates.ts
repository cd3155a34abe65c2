import { createHash } from 'node:crypto'
import type { Subject } from '../subject'

/** The made-up host of the bundles. The simulated phone looks for its paths here. */
const HOST = 'https://bundles.quillmar.example'
const FOLDER = '/bundles/'

/** In place of a zip file with the built app. */
const createFile = (version: string) => `Quillmar ${version}`

const getUrl = (version: string) => {
  const checksum = createHash('sha256').update(createFile(version)).digest('hex')
  return `${HOST}${FOLDER}${version}.zip#checksum=${checksum}`
}

interface Updates {
  /** The bundle that phones are to run; null where the one they have is fine. */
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
