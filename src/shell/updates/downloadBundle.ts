import { type CapacitorHttp as HttpPlugin, registerPlugin } from '@capacitor/core'
import { type BundleInfo, CapacitorUpdater } from '@capgo/capacitor-updater'
import { TimeMs } from '@/core/time/TimeMs'
import { dataUrlToFile } from '@/ui/uploads/dataUrlToFile'
import { isAllowedBundleUrl } from './isAllowedBundleUrl'

/** By its name alone, since the package's own import would bring a version for browsers into the first screen. */
const CapacitorHttp = registerPlugin<typeof HttpPlugin>('CapacitorHttp')

/** The phone refuses a file without one. It asks for the file itself: the host need not allow pages to read it. */
async function computeChecksum(url: string): Promise<string> {
  const { status, data } = await CapacitorHttp.get({
    url,
    responseType: 'arraybuffer',
    // Otherwise, Android waits for ever on a stalled line, and no later update comes.
    readTimeout: TimeMs.MINUTE,
  })
  if (status !== 200) throw new Error(`The bundle's host has answered ${status}`)
  const file = dataUrlToFile(`data:;base64,${data}`, 'bundle.zip')
  const digest = new Uint8Array(await crypto.subtle.digest('SHA-256', await file.arrayBuffer()))
  return Array.from(digest, (byte) => byte.toString(16).padStart(2, '0')).join('')
}

/**
 * Downloads a bundle without switching to it. Undefined when the address is not allowed, or the download fails.
 *
 * The phone checks the file by what may follow the address: `https://…/2026.43.0.zip#checksum=…&sessionKey=…`. The
 * checksum is the file's SHA-256. Where the phone app holds a public key, both must be there, made with the private one.
 */
export async function downloadBundle(version: string, url: string): Promise<BundleInfo | undefined> {
  if (!isAllowedBundleUrl(url)) return
  const [address, proof] = url.split('#') as [string, string?]
  const { checksum, sessionKey } = Object.fromEntries(new URLSearchParams(proof))
  try {
    return await CapacitorUpdater.download({
      url: address,
      version,
      checksum: checksum ?? (await computeChecksum(address)),
      sessionKey,
    })
  } catch (error) {
    console.error('Error setting next jsbundle to use', error)
  }
}
