import { isStandalone } from '../platform/platform'

/**
 * Opens another app or site. iPhones only open a window during the tap itself, but the phone app may have had to wait
 * for something first. Its shell hands every address that is not its own to the system, and stays where it is.
 */
export function openOutside(address: string): void {
  if (isStandalone) window.location.assign(address)
  else window.open(address, '_blank', 'noopener')
}
