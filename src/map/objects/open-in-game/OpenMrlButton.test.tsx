import { createEvent, fireEvent, screen } from '@testing-library/react'
import { graphql } from 'react-relay'
import { expect, it, vi } from 'vitest'
import type { OpenMrlButtonTest_Query } from '@/__generated__/OpenMrlButtonTest_Query.graphql'
import { AnalyticsContext } from '@/core/analytics/AnalyticsContext'
import { FeatureFlagContext } from '@/core/flags/FeatureFlagContext'
import { QueryView } from '@/core/graphql/QueryView'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { startBackend } from '../../../../testing/startBackend'
import { CardSurface } from '../cards/parts/CardSurface'
import { OpenMrlButton } from './OpenMrlButton'

const GYM = 'mrl-gym-12800-8516-1'
const POWERSPOT = 'mrl-powerspot-12800-8515-0'
const PLAYGROUND = 'mrl-nimbra-social-12800-8516-0'

interface Settings {
  disableClick?: boolean
  isSwitchedOn?: boolean
}

/** Opens a card with the button of one place. */
async function open(id: string, changes: object = {}, { disableClick, isSwitchedOn = true }: Settings = {}) {
  const backend = startBackend()
  backend.control.changeMapObject(id, { ...changes })
  const trackClientAction = vi.fn(async () => {})
  const onCardClick = vi.fn()
  renderWithBackend(
    <FeatureFlagContext value={{ hasFeatureFlag: () => isSwitchedOn }}>
      <AnalyticsContext value={{ trackClientAction } as never}>
        <QueryView<OpenMrlButtonTest_Query>
          query={graphql`
            query OpenMrlButtonTest_Query($ids: [ID!]!) {
              mapObjectsById(ids: $ids) {
                ...OpenMrlButton_mapObject
              }
            }
          `}
          variables={{ ids: [id] }}
        >
          {({ mapObjectsById: [place] }) => (
            <CardSurface onClick={onCardClick}>
              <h1>Place</h1>
              <OpenMrlButton mapObject={place!} disableClick={disableClick} />
            </CardSurface>
          )}
        </QueryView>
      </AnalyticsContext>
    </FeatureFlagContext>,
    backend,
  )
  await screen.findByRole('heading')
  return { trackClientAction, onCardClick }
}

/** Clicks without following the link, which would open the game. */
function tap(element: HTMLElement) {
  const click = createEvent.click(element)
  click.preventDefault()
  fireEvent(element, click)
}

it.each<[string, string, object, action: string, facts: object]>([
  [
    'a gym without anybody',
    GYM,
    { mrlGym: { raid: null, chat: null, beacons: [] } },
    'MrlGymDeepLinkClick',
    { poiStatus: 'gym', numOfFlares: 0, numUsersInChat: 0 },
  ],
  [
    'a power spot without a battle',
    POWERSPOT,
    { mrlPowerspot: { maxBattle: null, overrideMaxBattle: null } },
    'MrlPowerspotDeepLinkClick',
    { hasBattle: false, hasOpenBattle: false, isThv: false, rating: '', boss: '' },
  ],
  ['a playground', PLAYGROUND, {}, 'MrlNimbraSocialDeepLinkClick', {}],
])('opens %s in its game, and reports what was there', async (_, id, changes, action, facts) => {
  const { trackClientAction, onCardClick } = await open(id, changes)
  const link = screen.getByRole('link', { name: /Open/ }) as HTMLAnchorElement
  expect([link.target, link.host]).toEqual(['_blank', 'morletta.example'])
  tap(link)
  expect(trackClientAction.mock.calls).toEqual([
    [action, { url: link.href, dropId: id, distance: 0, ...facts }],
  ])
  expect(onCardClick).not.toHaveBeenCalled()
})

it('leaves its taps to the card in a list', async () => {
  const { trackClientAction, onCardClick } = await open(GYM, {}, { disableClick: true })
  tap(screen.getByText('Open'))
  expect(screen.queryByRole('link')).toBeNull()
  expect([onCardClick.mock.calls.length, trackClientAction.mock.calls.length]).toEqual([1, 0])
})

it.each([
  ['has no link', { mrlGym: { deepLinkUrl: null } }, true],
  ['may not be opened yet', {}, false],
])('draws nothing for a place that %s', async (_, changes, isSwitchedOn) => {
  await open(GYM, changes, { isSwitchedOn })
  expect(screen.queryByText('Open')).toBeNull()
})
