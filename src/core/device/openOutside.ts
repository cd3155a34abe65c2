import { isStandalone } from '../platform/platform'

/**
 * Opens another app or site. On iPhones, a window opens only within the tap itself, but the phone app may have had to wait
 * for something. Its shell hands each address that is not its own to the system, and stays where it is.
 */
export function openOutside(address: string): void {
  if (isStandalone) window.location.assign(address)
  else window.open(address, '_blank', 'noopener')
}
