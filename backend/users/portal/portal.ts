import { findSession } from '../../accounts/sessions'
import { getRequiredQueryValues } from '../../accounts/sign-in/getRequiredQueryValues'
import { isInappropriate } from '../../isInappropriate'
import type { Subject } from '../../subject'
import { drawPortalPage, getPortraits } from './drawPortalPage'

const respond = (page: string) =>
  new Response(page, { headers: { 'Content-Type': 'text/html; charset=utf-8', 'Cache-Control': 'no-store' } })

/** The account portal, a separate site on which people edit their profile. Its address says whose. */
export const portal: Subject<null> = {
  createData: () => null,
  routes: {
    async '/portal/settings/profile'(request, { accounts }) {
      const { token, embeddedClientInfo } = getRequiredQueryValues(request, 'token', 'embeddedClientInfo')
      const { person } = findSession(accounts, token)
      if (JSON.parse(embeddedClientInfo).IsQuillmar !== 'true') {
        return new Response('This page shows in the app alone', { status: 400 })
      }
      if (request.method !== 'POST') return respond(drawPortalPage(person))
      const form = await request.formData()
      const displayName = String(form.get('displayName')).trim()
      const portrait = String(form.get('portrait'))
      if (!displayName || isInappropriate(displayName) || !getPortraits(person).includes(portrait)) {
        return respond(drawPortalPage({ ...person, displayName, portrait }, 'This can’t be saved.'))
      }
      Object.assign(person, { displayName, portrait })
      return respond(drawPortalPage(person, 'Saved.'))
    },
  },
}
