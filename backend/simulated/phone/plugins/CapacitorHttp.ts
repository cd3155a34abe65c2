import type { CapacitorHttp as HttpPlugin } from '@capacitor/core'
import type { Simulated } from '../Phone'

/** Requests by the phone itself. Files come in base64. */
export const CapacitorHttp = () =>
  ({
    async get({ url }) {
      // The host in the address is made up. Its paths are served by the backend that serves this page.
      const response = await fetch(new URL(url).pathname)
      const file = new Uint8Array(await response.arrayBuffer())
      return { url, status: response.status, headers: {}, data: btoa(String.fromCharCode(...file)) }
    },
  }) satisfies Simulated<typeof HttpPlugin>
