import { type BundleInfo, CapacitorUpdater } from '@capgo/capacitor-updater'
import { isAllowedBundleUrl } from './isAllowedBundleUrl'

/**
 * Downloads a bundle without switching to it. Undefined when the address is not allowed, or the download fails.
 *
 * The phone checks the file by what follows the address: `https://…/2026.43.0.zip#checksum=…&sessionKey=…`. The
 * checksum is the file's SHA-256. Where the phone app holds a public key, both must have been made with the private
 * one.
 */
export async function downloadBundle(version: string, url: string): Promise<BundleInfo | undefined> {
  if (!isAllowedBundleUrl(url)) return
  const [address, proof] = url.split('#') as [string, string?]
  const { checksum, sessionKey } = Object.fromEntries(new URLSearchParams(proof))
  try {
    return await CapacitorUpdater.download({ url: address, version, checksum, sessionKey })
  } catch (error) {
    console.error('Error setting next jsbundle to use', error)
  }
}
