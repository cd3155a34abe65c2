import { expect, it } from 'vitest'
import { decodeActionData } from '@/core/navigation/url-actions/actionData'
import { decodeDeepLinkParams } from './decodeDeepLinkParams'
import { mapDeepLinkToRoute } from './mapDeepLinkToRoute'

const follow = (words: string) => mapDeepLinkToRoute(decodeDeepLinkParams(btoa(words))!)

it.each([
  ['r=clubs&c=5&i=false', '/clubs?hasInvite=true&clubId=5'],
  ['r=clubs&c=5&ch=9', '/clubs/5/9?hasInvite=false'],
  ['r=clubs&c=5&ch=9&i=true', '/clubs/5/9?hasInvite=true'],
  ['r=clubs&ch=9', '/clubs'],
  ['r=feed&c=5&eid=7', '/clubs/5/feed?eventId=7'],
  ['r=feed&c=5', '/clubs/5/feed'],
  ['r=feed&eid=7', null],
  ['r=activity-center&action=showMyMeetups', '/activity-center?action=showMyMeetups'],
  ['r=messages&ch=9', '/messages/channel/9'],
  ['r=messages', '/messages'],
  ['r=settings', null],
  ['g=MRL', null],
  ['c=4&r=+clubs+&c=5%20', '/clubs?hasInvite=false&clubId=5'],
])('follows “%s” to %s', (words, route) => expect(follow(words)).toBe(route))

it.each<[string, Record<string, string>, object]>([
  [
    'r=map&cp=1&lat=52.3&lng=4.9&g=MRL&m=7',
    { lat: '52.3', lng: '4.9', action: 'showCreatePost' },
    { game: 'MRL' },
  ],
  [
    'r=map&cp=1&p=3&up=4&sp=true',
    { action: 'showCreatePost' },
    { photoId: '3', unModeratedPhotoId: '4', showSharePrompt: 'true' },
  ],
  [
    'r=map&mrlFortId=a.16&lat=52.3&lng=4.9',
    { lat: '52.3', lng: '4.9', action: 'selectMrlFortMapObject' },
    { mrlFortId: 'a.16' },
  ],
  ['r=map&m=7&g=MRL', { mapObjId: '7', action: 'selectMapObject' }, { game: 'MRL' }],
  ['r=map&g=MRL', { action: 'selectRealityChannel' }, { game: 'MRL' }],
])('gives the map something to do for “%s”', (words, keys, data) => {
  const { pathname, searchParams } = new URL(follow(words)!, 'https://app.example')
  const { actionData, ...others } = Object.fromEntries(searchParams)
  expect([pathname, others, decodeActionData(actionData!)]).toEqual(['/map', keys, data])
})

it.each(['5/../../x?a=b#c&token=d', '..', '.', '//elsewhere.example', '\\\\elsewhere.example'])(
  'does not let the id “%s” change the path or the keys of an address',
  (id) => {
    const value = encodeURIComponent(id)
    const links = {
      [`r=clubs&c=${value}&i=1`]: ['/clubs', 'hasInvite', 'clubId'],
      [`r=clubs&c=${value}&ch=${value}`]: ['/clubs/ID/ID', 'hasInvite'],
      [`r=feed&c=5&eid=${value}`]: ['/clubs/5/feed', 'eventId'],
      [`r=messages&ch=${value}`]: ['/messages/channel/ID'],
      [`r=map&m=${value}&lat=${value}&lng=1&g=${value}`]: [
        '/map',
        'lat',
        'lng',
        'mapObjId',
        'action',
        'actionData',
      ],
      [`r=map&cp=1&lat=${value}`]: ['/map', 'lat', 'action', 'actionData'],
      [`r=activity-center&action=${value}&actionData=${value}`]: ['/activity-center', 'action', 'actionData'],
    }
    for (const [words, [path, ...keys]] of Object.entries(links)) {
      const { origin, pathname, searchParams, hash } = new URL(follow(words)!, 'https://app.example')
      expect([origin, hash]).toEqual(['https://app.example', ''])
      // An id of dots would lead up a step in the path, so it opens the area's first page.
      if (/^\.+$/.test(id) && path!.includes('ID')) expect(path).toContain(pathname)
      else expect(pathname).toBe(path!.replaceAll('ID', value))
      if (!/^\.+$/.test(id)) expect([...searchParams.keys()]).toEqual(keys)
    }
  },
)

it.each([undefined, '', 'no base64!'])('does not take %j for a link of ours', (words) =>
  expect(decodeDeepLinkParams(words)).toBeNull(),
)
