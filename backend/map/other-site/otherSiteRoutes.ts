import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { bundleScript } from '../../site/bundleScript'
import type { Route } from '../../subject'

const FRAMEWORK = join(import.meta.dirname, '../../../node_modules/aframe/dist/aframe-master.min.js')

const respond = async (body: Promise<BodyInit>, type: string) =>
  new Response(await body, { headers: { 'Content-Type': type } })

/** Another site's page, which contains the 3D map as an element. */
export const otherSiteRoutes: Record<string, Route> = {
  '/other-site': () => respond(readFile(join(import.meta.dirname, 'page.html'), 'utf8'), 'text/html'),
  '/other-site/aframe.js': () => respond(readFile(FRAMEWORK, 'utf8'), 'text/javascript'),
  '/other-site/script.js': () => respond(bundleScript('map/other-site/script.ts'), 'text/javascript'),
}
