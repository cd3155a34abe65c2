import { existsSync } from 'node:fs'
import { installOnDebian } from './installOnDebian'

/** Only Debian has it, so elsewhere the journeys in WebKit are skipped. */
export const hasWebKit = (): boolean =>
  ['WebKitWebDriver', 'Xvfb'].every((tool) => existsSync(`/usr/bin/${tool}`))

/** Runs once, before all journeys. */
export default function installWebKit(): void {
  if (!hasWebKit()) installOnDebian('WebKit', '--no-install-recommends', 'webkit2gtk-driver', 'xvfb')
  if (!hasWebKit()) {
    console.log('Journeys in WebKit are skipped: they need webkit2gtk-driver and xvfb, which Debian has.')
  }
}
