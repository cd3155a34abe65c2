import { beforeEach, expect, it, vi } from 'vitest'

beforeEach(() => void vi.resetModules())

it('keeps a pending route and the saved theme when the other changes', async () => {
  localStorage.setItem('ThemeStore', '{"lastSavedTheme":"dark"}')
  const { PendingRouteStore } = await import('./PendingRouteStore')
  const { ThemeStore } = await import('./ThemeStore')
  PendingRouteStore.setRoute('/clubs')
  ThemeStore.set('lastSavedTheme', 'grimh')
  const readRecord = () => JSON.parse(localStorage.getItem('ThemeStore')!)
  expect(readRecord()).toMatchObject({ lastSavedTheme: 'grimh', route: '/clubs' })
  expect([PendingRouteStore.consume(), PendingRouteStore.consume()]).toEqual(['/clubs', ''])
  ThemeStore.set('lastSavedTheme', 'default')
  expect(readRecord()).toMatchObject({ lastSavedTheme: 'default', route: '' })
})

it.each([
  ['/clubs?clubId=5', 23, '/clubs?clubId=5'],
  ['/clubs?clubId=5', 25, ''],
  ['//elsewhere.example', 0, ''],
  ['https://elsewhere.example/clubs', 0, ''],
  ['javascript:alert(1)', 0, ''],
])('with the pending route %s, returns after %i hours: %j', async (path, hours, expected) => {
  const { PendingRouteStore } = await import('./PendingRouteStore')
  PendingRouteStore.setRoute(path)
  const now = Date.now()
  vi.spyOn(Date, 'now').mockReturnValue(now + hours * 3_600_000)
  expect(PendingRouteStore.consume()).toBe(expected)
})

it('replaces the last position completely, and tells subscribers of both steps', async () => {
  const { LocationStore } = await import('./LocationStore')
  const heard = vi.fn()
  LocationStore.subscribe('location', heard)
  const fix = { timestamp: 1, coords: { latitude: 1, longitude: 2 } }
  LocationStore.set('location', { ...fix, accuracy: 5 } as typeof fix)
  LocationStore.set('location', fix)
  expect(LocationStore.getLocation()).toEqual(fix)
  expect(heard.mock.calls.slice(2).map(([value]) => value)).toEqual([undefined, fix])
})

it('only counts a channel as reported if it is marked with true', async () => {
  localStorage.setItem('TextChannelStore', '{"a":true,"b":"true","c":1}')
  const { TextChannelStore } = await import('./TextChannelStore')
  TextChannelStore.add('d')
  const ids = ['a', 'b', 'c', 'd', 'constructor']
  expect(ids.filter(TextChannelStore.contains)).toEqual(['a', 'd'])
})

it('gives each team-up attempt its own id', async () => {
  const { TeamUpStore } = await import('./TeamUpStore')
  const ids = [TeamUpStore.getFunnelId()]
  for (let attempt = 0; attempt < 2; attempt++) ids.push(TeamUpStore.refreshFunnelId().teamUpFunnelId)
  expect(new Set(ids).size).toBe(3)
})
