/**
 * Where Mapbox has what its styles name as "mapbox://…": styles, icons, letters, and the land itself. The map library only
 * knows addresses of the web.
 */
export function findMapboxAddress(name: string, accessToken: string): string {
  const [, kind = '', rest = ''] = /^mapbox:\/\/([^/]+)(.*)/.exec(name) ?? []
  const paths: Record<string, string> = {
    styles: `/styles/v1${rest}?`,
    sprites: `/styles/v1${rest.replace(/(@2x)?\.\w+$/, '/sprite$&')}?`,
    fonts: `/fonts/v1${rest}?`,
  }
  return `https://api.mapbox.com${paths[kind] ?? `/v4/${kind}.json?secure&`}access_token=${accessToken}`
}
