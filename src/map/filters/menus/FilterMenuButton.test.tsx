import { fireEvent, screen, waitFor, within } from '@testing-library/react'
import { useState } from 'react'
import { beforeAll, expect, it, vi } from 'vitest'
import { UIBreakpointProvider } from '@/ui/viewport/UIBreakpointProvider'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { startBackend } from '../../../../testing/startBackend'
import type { FilterableMapObject } from '../FilterableMapObject'
import { MapFilterPillBar } from '../MapFilterPillBar'
import { MapFilterProvider } from '../MapFilterProvider'
import styles from '../web/FilterMenuModal.module.css'
import { WebMapFilterProvider } from '../web/WebMapFilterProvider'
import { FilterMenuButton } from './FilterMenuButton'

beforeAll(() => import('./FilterMenu'))

const NOTHING = { mrlGym: null, mrlPowerspot: null, mrlRoute: null }
const toBoss = (bossName: string, picture = bossName) => ({
  bossName,
  bossImageUrl: picture && `/${picture}.png`,
})
const raid = (rating: number, ...boss: Parameters<typeof toBoss>): FilterableMapObject => ({
  ...NOTHING,
  mapObjectType: 'MRL_GYM',
  mrlGym: { beacons: [], raid: { rating, ...toBoss(...boss) } },
})
const battle = (level: string, ...boss: Parameters<typeof toBoss>): FilterableMapObject => ({
  ...NOTHING,
  mapObjectType: 'MRL_POWERSPOT',
  mrlPowerspot: {
    maxBattle: { rating: `PLINTH_${level}`, ...toBoss(...boss) },
    overrideMaxBattle: null,
    overrideBattleStartMinutes: null,
    overrideBattleEndMinutes: null,
  },
})

const PLACES: Record<string, FilterableMapObject[]> = {
  here: [
    raid(3, 'Owl'),
    raid(3, 'Owl'),
    raid(5, 'Owl'),
    raid(1, 'Fox', ''),
    raid(5, '', ''),
    battle('BATTLE_LEVEL_3', 'Bear'),
    battle('DOUGH_BATTLE_LEVEL_1', 'Bear'),
    battle('BATTLE_LEVEL_5', 'Hare'),
  ],
  elsewhere: [raid(5, 'Wolf')],
}

/** Each place has a channel of its own. */
function Page({ Provider }: { Provider: typeof MapFilterProvider }) {
  const [place, setPlace] = useState('here')
  return (
    <Provider realityChannelId={place}>
      <MapFilterPillBar mapFilterTypes={['RAIDS', 'MAX', 'THV', 'ORM', 'ROUTES', 'PARKS']} />
      <FilterMenuButton mapObjects={PLACES[place]!} />
      {Object.keys(PLACES).map((name) => (
        <button type="button" key={name} onClick={() => setPlace(name)}>
          {name}
        </button>
      ))}
    </Provider>
  )
}

async function open(pill: string, backend = startBackend(), Provider = MapFilterProvider) {
  const { user } = renderWithBackend(
    <UIBreakpointProvider>
      <Page Provider={Provider} />
    </UIBreakpointProvider>,
    backend,
  )
  const getMenu = () => within(screen.getByRole('dialog'))
  const getButton = () => screen.queryByRole('button', { name: /^Filters/ })
  const page = {
    getMenu,
    getButton,
    tap: async (...names: string[]) => {
      for (const name of names) await user.click(screen.getByRole('button', { name }))
    },
    openMenu: async () => {
      await user.click(getButton()!)
      await screen.findByRole('dialog')
    },
    choose: async (...names: string[]) => {
      for (const name of names) await user.click(getMenu().getByRole('button', { name }))
    },
    apply: () => user.click(getMenu().getByRole('button', { name: /^Apply/ })),
    /** What the button at the foot says, if it can be pressed. */
    getApply: () => {
      const button = getMenu().getByRole<HTMLButtonElement>('button', { name: /^Apply/ })
      return button.disabled ? 'nothing new' : button.textContent
    },
    /** The chosen ones have a star, and those that can't be chosen are in brackets. */
    getBosses: () =>
      within(getMenu().getByRole('group', { name: 'Morlet' }))
        .queryAllByRole<HTMLButtonElement>('button')
        .map((tile) => {
          const star = tile.getAttribute('aria-pressed') === 'true' ? '*' : ''
          return tile.disabled ? `(${tile.textContent}${star})` : `${tile.textContent}${star}`
        })
        .join(' '),
  }
  await page.tap(pill)
  return page
}

it('narrows the map only when the choices are applied, and says how many there are', async () => {
  const { tap, openMenu, choose, apply, getApply, getBosses, getButton } = await open('Raids')
  await openMenu()
  expect(getApply()).toBe('nothing new')
  await choose('5', 'Owl')
  expect(getApply()).toBe('Apply Filters (2)')
  await choose('Back')
  expect(getButton()!.textContent).toBe('Filters')

  await openMenu()
  expect(getBosses()).toBe('Owl Fox')
  await choose('Owl', 'Active Raids')
  await apply()
  expect(getButton()!.textContent).toBe('Filters (2)')
  expect(screen.getByRole('button', { pressed: true, name: /Raids/ }).textContent).toBe('Raids2')

  await openMenu()
  await choose('Active Raids', 'Active Raids', 'Owl', 'Owl')
  expect(getApply()).toBe('nothing new')
  await choose('Reset')
  expect(getApply()).toBe('Apply Filters (0)')
  await choose('Back')

  await tap('Parks')
  expect(getButton()).toBeNull()
})

it('still offers a chosen boss that is no longer near, and remembers a channel’s choices after a visit to another', async () => {
  const { tap, openMenu, choose, apply, getBosses, getButton } = await open('Raids')
  await openMenu()
  await choose('Fox', 'Owl')
  await apply()

  await tap('elsewhere')
  expect(getButton()).toBeNull()
  await tap('here')
  expect(getButton()!.textContent).toBe('Filters (2)')

  await tap('elsewhere', 'Raids')
  await openMenu()
  expect(getBosses()).toBe('Owl* Fox* Wolf')
  await choose('Fox')
  await apply()
  expect(getButton()!.textContent).toBe('Filters (1)')
})

it.each<[pill: string, offered: string, ...steps: [names: string[], bosses: string][]]>([
  [
    'Raids',
    'Owl Fox',
    [['Owl', 'Fox', '3'], 'Owl* (Fox)'],
    [['Eggs'], '(Owl) (Fox)'],
    [['3', 'Active Raids'], 'Owl Fox'],
  ],
  // The same boss has both forms here, and each has its own tier.
  [
    'MAX',
    'Bear Hare',
    [['Bear', 'Hare', 'Threnval'], 'Bear* (Hare)'],
    [['3'], '(Bear) (Hare)'],
    [['Oremund'], 'Bear (Hare)'],
    [['Oremund', 'Threnval', '3', 'Power spot'], '(Bear) (Hare)'],
  ],
  ['Orm', 'Bear Hare', [['Hare', '3'], 'Bear (Hare)'], [['5'], 'Bear Hare']],
  ['Thv', 'Bear', [['Bear'], 'Bear*']],
])('%s deselects the bosses that don’t match the other choices', async (pill, offered, ...steps) => {
  const { openMenu, choose, getBosses } = await open(pill)
  await openMenu()
  expect(getBosses()).toBe(offered)
  for (const [names, bosses] of steps) {
    await choose(...names)
    expect(getBosses()).toBe(bosses)
  }
})

it('says when there is nobody to fight', async () => {
  const { tap, openMenu, getMenu } = await open('Raids')
  await tap('elsewhere', 'Thv')
  await openMenu()
  expect(getMenu().getByText('No Threnval Battles in this area')).toBeTruthy()
})

it('narrows routes by length, direction and tags', async () => {
  const { openMenu, choose, apply, getApply, getMenu, getButton } = await open('Routes')
  await openMenu()
  await getMenu().findByRole('button', { name: 'Hilly' })
  const [shortest, longest] = getMenu().getAllByRole('slider')
  const getLengths = () => [shortest, longest].map((thumb) => thumb!.getAttribute('aria-valuetext'))
  expect(getLengths()).toEqual(['500 m', '20 km'])

  fireEvent.keyDown(longest!, { keyCode: 36 })
  expect(getLengths()).toEqual(['500 m', '1 km'])
  for (let km = 1; km <= 3; km++) fireEvent.keyDown(shortest!, { keyCode: 39 })
  expect(getLengths()).toEqual(['3 km', '4 km'])
  await choose('Reversible', 'Hilly', 'Art', 'Art')
  expect(getApply()).toBe('Apply Filters (3)')
  await apply()
  expect(getButton()!.textContent).toBe('Filters (3)')
})

it('does without the tags of routes when they can’t be loaded', async () => {
  const backend = startBackend()
  backend.control.answer('RouteFilterMenu_Query', { errors: [{ message: 'Down' }] })
  const { openMenu, choose, getApply, getMenu } = await open('Routes', backend)
  await openMenu()
  await waitFor(() => expect(getMenu().getByText('Sorry, something went wrong.')).toBeTruthy())
  await choose('Reversible')
  expect(getApply()).toBe('Apply Filters (1)')
})

const openOnWeb = (pill: string) => open(pill, undefined, WebMapFilterProvider)

it('on the web site, keeps unapplied choices until another filter is selected', async () => {
  const { tap, openMenu, choose, apply, getApply, getBosses, getButton } = await openOnWeb('Raids')
  await tap('elsewhere', 'Raids', 'here')
  await openMenu()
  await choose('Active Raids', 'Fox', 'Close')
  expect(getButton()!.textContent).toBe('Filters')

  // The boss isn't there, but can still be deselected.
  await tap('elsewhere')
  await openMenu()
  expect(getBosses()).toBe('Fox* Wolf')
  expect(getApply()).toBe('Apply Filters (2)')
  await choose('Fox')
  await apply()
  expect(getButton()!.textContent).toBe('Filters (1)')

  await openMenu()
  await choose('Reset', 'Close')
  await openMenu()
  expect(getApply()).toBe('Apply Filters (0)')
  await choose('Close')
  await tap('Parks', 'Raids')
  await openMenu()
  expect(getApply()).toBe('nothing new')
})

it.each([
  ['MAX', 'Oremund', 'Back'],
  ['Routes', 'Reversible', 'Close'],
])('even on the web site, forgets unapplied choices for %s', async (pill, choice, close) => {
  const { openMenu, choose, getApply } = await openOnWeb(pill)
  await openMenu()
  await choose(choice, close)
  await openMenu()
  expect(getApply()).toBe('nothing new')
})

it.each([
  ['phones', 767, styles.mobileWeb],
  ['wider windows', 768, styles.desktopWeb],
])('has its own look for %s on the web site', async (_, width, look) => {
  vi.stubGlobal('innerWidth', width)
  const { openMenu } = await openOnWeb('Thv')
  await openMenu()
  expect(screen.getByRole('dialog', { name: 'Threnval Battles' }).classList).toContain(look)
})
