import { expect, it } from 'vitest'
import { getMapTabUrl, getTabUrl } from './tabUrls'

const feed = (search: string) => ({ pathname: '/clubs/7/feed', search })

it.each([
  ['/clubs/7/feed', feed('x=1'), '/clubs'],
  ['/user', feed('x=1'), '/clubs/7/feed?x=1'],
  ['/user', feed(''), '/clubs/7/feed'],
  ['/user', undefined, '/clubs'],
])('from %s, having last left %j, opens the clubs’ tab at %s', (path, lastLeft, url) => {
  expect(getTabUrl(path, '/clubs', lastLeft)).toBe(url)
})

it.each([
  ['/user', '', '/activity-center/9/map', '/activity-center'],
  ['/user', '9', '/activity-center/9/map', '/activity-center/9/map'],
  ['/user', '9', '/activity-center/9', '/activity-center/9'],
  ['/user', '9', undefined, '/activity-center/9'],
  ['/activity-center/9', '9', '/activity-center/9/map', '/activity-center/9'],
  ['/activity-center/9/map', '9', '/activity-center/9', '/activity-center/9/map'],
  ['/map', '9', '/activity-center/9', '/activity-center/9/map'],
  ['/user', '9', '/map', '/activity-center/9/map'],
])('from %s, with channel "%s" and %s left last, opens the map’s tab at %s', (path, id, last, url) => {
  expect(getMapTabUrl(path, id, last)).toBe(url)
})
