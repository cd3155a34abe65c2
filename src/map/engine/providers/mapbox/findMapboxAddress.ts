import type { ResourceType } from 'maplibre-gl'

/**
 * The web address of what Mapbox's styles call "mapbox://…": styles, icons, letters, and the land itself. The map
 * library only understands web addresses. On older web views, it leaves out the extension of icon files.
 */
export function findMapboxAddress(name: string, accessToken: string, type?: ResourceType): string {
  const [, kind = '', rest = ''] = /^mapbox:\/\/([^/]+)(.*)/.exec(name) ?? []
  const iconFile = type === 'SpriteJSON' ? 'sprite@2x.json' : 'sprite@2x.png'
  const paths: Record<string, string> = {
    styles: `/styles/v1${rest}?`,
    sprites: `/styles/v1${rest.replace(/(@2x)?\.\w+$/, '')}/${iconFile}?`,
    fonts: `/fonts/v1${rest}?`,
  }
  return `https://api.mapbox.com${paths[kind] ?? `/v4/${kind}.json?secure&`}access_token=${accessToken}`
}
