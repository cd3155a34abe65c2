import { Capacitor } from '@capacitor/core'
import { Directory, Filesystem } from '@capacitor/filesystem'
import { type BundleInfo, CapacitorUpdater } from '@capgo/capacitor-updater'
import { TimeMs } from '@/core/time/TimeMs'
import { isAllowedBundleUrl } from './isAllowedBundleUrl'

/**
 * The phone refuses a file without a checksum. The file goes through the phone's storage: its host need not allow pages
 * to read it, and returned directly it would be 15 MB of text, which is too much for old phones.
 */
async function computeChecksum(url: string): Promise<string> {
  const { path } = await Filesystem.downloadFile({
    url,
    path: 'update.zip',
    directory: Directory.Cache,
    // Otherwise, Android waits for ever on a stalled connection, and no later update can arrive.
    readTimeout: TimeMs.MINUTE,
  })
  // The next update will have the same address there.
  const file = await fetch(Capacitor.convertFileSrc(path!), { cache: 'no-store' })
  const digest = new Uint8Array(await crypto.subtle.digest('SHA-256', await file.arrayBuffer()))
  return Array.from(digest, (byte) => byte.toString(16).padStart(2, '0')).join('')
}

/**
 * Downloads a bundle without switching to it. Undefined if the address is not allowed, or if the download fails.
 *
 * The phone checks the file against what may follow the address: `https://…/2026.43.0.zip#checksum=…&sessionKey=…`. The
 * checksum is the file's SHA-256. If the phone app has a public key, both must be there, created with the private one.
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
