import type { ResourceType } from 'maplibre-gl'

/**
 * Where Mapbox has what its styles name as "mapbox://…": styles, icons, letters, and the land itself. The map library only
 * knows addresses of the web. On older web views, it leaves the ending out of the icons' names.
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
