import type { Locator, Page } from '@playwright/test'
import { letTrainersPlay } from '../backend/raids/team-up/letTrainersPlay'
import { expect, journey } from './journey'
import { MAP_TIMEOUT } from './MAP_TIMEOUT'

const HERE = { permissions: ['geolocation'], geolocation: { latitude: 51.4769, longitude: 0.001 } }

/** The app asks for news every five seconds. */
const FOUND = { timeout: 30_000 }

journey.use({ ...HERE, deviceScaleFactor: 1 })

/** A small phone in landscape. */
const SIDEWAYS = { width: 568, height: 320 }

/** People have a minute to answer, so the button has to be on the screen without scrolling. */
async function clickAtOnce(drawer: Locator, name: string): Promise<void> {
  const button = drawer.getByRole('button', { name })
  await expect(button).toBeInViewport({ ratio: 1, ...FOUND })
  await button.click()
}

async function openTeamUp(page: Page): Promise<Locator> {
  await page.goto('/activity-center/morletta/map?lat=51.4769&lng=0.001&z=16')
  await page.getByRole('button', { name: 'Team Up' }).click(MAP_TIMEOUT)
  return page.getByRole('dialog')
}

async function host(page: Page): Promise<Locator> {
  const drawer = await openTeamUp(page)
  await drawer.getByRole('button', { name: 'Host a Raid' }).click()
  await drawer.getByRole('button', { name: 'Fennoc' }).first().click()
  // Below the map and the list, it would only be on the screen after scrolling.
  await expect(drawer.getByRole('button', { name: 'Next' })).toBeInViewport({ ratio: 1 })
  await drawer.getByRole('button', { name: 'Next' }).click()
  await page.setViewportSize(SIDEWAYS)
  await clickAtOnce(drawer, 'Start hosting')
  await expect(drawer.getByText('Finding a raid group for you')).toBeInViewport()
  return drawer
}

async function join(page: Page): Promise<void> {
  const drawer = await openTeamUp(page)
  await drawer.getByRole('button', { name: 'Join a Raid' }).click()
  await page.setViewportSize(SIDEWAYS)
  await clickAtOnce(drawer, 'Send request to join')
}

const acceptAll = (drawer: Locator) => clickAtOnce(drawer, 'Accept all')

journey('two people find each other for a raid', async ({ page, backend, signIn, openSecondPage }) => {
  backend.control.changePerson('bruno', { isSuperAdmin: true })
  await signIn('ada')
  const drawer = await host(page)
  const other = await openSecondPage({ as: 'bruno', ...HERE })
  await join(other)
  await acceptAll(drawer)
  for (const open of [page, other])
    await expect(open.getByRole('dialog', { name: 'Fennoc' })).toBeVisible(FOUND)
  const { lobbies } = backend.data.teamUp
  await expect.poll(() => lobbies.map(({ chat }) => chat.memberIds.toSorted())).toEqual([['ada', 'bruno']])
})

journey(
  'somebody on their own finds trainers to host a raid for, and others to join',
  async ({ page, backend, signIn }) => {
    journey.slow()
    const trainers = letTrainersPlay(backend)
    const chat = page.getByRole('dialog', { name: 'Fennoc' })
    await signIn('ada')
    await acceptAll(await host(page))
    await expect(chat.getByText(/Welcome!/)).toBeVisible(FOUND)

    // The raid must not end before team-up has closed below the chat.
    await expect(page.getByRole('dialog', { name: 'Team Up', includeHidden: true })).toHaveCount(0)
    // An open chat might still request its members.
    await page.goto('about:blank')
    backend.control.ageRaidLobby(backend.data.teamUp.lobbies[0]!.id, 60 * 60)
    await join(page)
    await expect(chat).toBeVisible(FOUND)
    clearInterval(trainers)

    const ofTeamUp = backend.data.analytics.filter(({ actionType }) => actionType.startsWith('TeamUpV2'))
    for (const { payload } of ofTeamUp) expect(payload).toMatchObject({ view: 'map' })
    const reported = ofTeamUp.map(({ actionType }) => actionType)
    // Once for each way to a raid.
    expect(reported.filter((type) => type === 'TeamUpV2StartFunnel')).toHaveLength(2)
    expect(reported).toEqual(
      expect.arrayContaining([
        'TeamUpV2SelectMrlRaidToHost',
        'TeamUpV2HostLoadReadyToHost',
        'TeamUpV2HostClickStartHosting',
        'TeamUpV2HostLoadQueue',
        'TeamUpV2HostLoadAcceptAllRequestScreen',
        'TeamUpV2HostClickAcceptAllRequest',
        'TeamUpV2JoinerLoadFindRaidGroupQueue',
        'TeamUpV2JoinerLoadRaidFound',
        'TeamUpV2JoinerQueueWaitingForOtherJoiners',
        'TeamUpV2JoinerSendRequestToJoin',
        'TeamUpV2JoinerQueueWaitingForHostAccept',
      ]),
    )
  },
)
