import type { Page } from '@playwright/test'
import { getMultitude } from '../backend/accounts/multitude'
import { answerInvitation } from '../backend/users/friends/invitations'
import { button } from './button'
import { expectSubscribed } from './expectSubscribed'
import { expect, journey } from './journey'
import { openInGame } from './simulated'
import { touchDown, untilGesturesLoaded } from './touch'
import { untilDrawn } from './untilDrawn'

const title = (page: Page, name: string) => page.getByRole('heading', { name, level: 1, exact: true })

journey('somebody unfriends a friend, and their page no longer counts them', async ({ page, openApp }) => {
  await openApp('/user')
  await button(page, '5 Friends').click()
  await page.getByPlaceholder('Search').fill('OKAFOR')
  await expect(page.getByText('@greta')).toHaveCount(0)
  await button(page, 'Edit').click()
  await button(page, 'Unfriend, Bruno Okafor').click()
  await button(page, 'Unfriend').click()
  await expect(title(page, '4 Friends')).toBeVisible()
  await expect(page.getByText('No one found')).toBeVisible()
  await button(page, 'Clear').click()
  await expect(page.getByText('@greta')).toBeVisible()
  await page.goBack()
  await expect(button(page, '4 Friends')).toBeVisible()
  await expect(page).toHaveURL('/user')
})

journey(
  'a long list of friends stays where somebody is reading, also after a search',
  async ({ page, backend, openApp }) => {
    const friends = getMultitude().slice(0, 400)
    backend.data.friends.byPerson.get('ada').friendIds = friends.map(({ id }) => id)
    await openApp('/user')
    await button(page, '400 Friends').click()
    const field = page.getByPlaceholder('Search')
    await expect(field).toBeVisible()
    const scroll = (distances: number[]) =>
      field.evaluate(async (input, distances) => {
        let view = input.parentElement!
        while (getComputedStyle(view).overflowY !== 'auto') view = view.parentElement!
        for (const distance of distances) {
          view.scrollTop += distance
          await new Promise(requestAnimationFrame)
        }
        return view.scrollTop
      }, distances)
    // Fast enough that there are no rows yet where the view ends up.
    expect(await scroll([12_000, 500, 500, 500, 500])).toBe(14_000)

    const reader = page.getByText(friends[180]!.displayName)
    await field.fill(friends.at(-1)!.displayName)
    await expect(reader).toHaveCount(0)
    await button(page, 'Clear').click()
    await expect(reader).toBeInViewport()
    expect(await scroll([0])).toBe(14_000)
  },
)

journey(
  'somebody finds a player to befriend, and sees at once who has accepted',
  async ({ page, backend, openApp }) => {
    await openApp('/user')
    await expect(button(page, '5 Friends')).toBeVisible()
    await expectSubscribed(backend, 'ada')
    answerInvitation(backend.data, 'pilar', 'ada', true)
    await expect(button(page, '6 Friends')).toBeVisible()

    await button(page, 'Add Friends').click()
    await page.getByPlaceholder('Find Friends').fill('cleo')
    await untilDrawn(page)
    await page.keyboard.press('Enter')
    await button(page, 'Add, Cleo Marchetti').click()
    await button(page, 'Add Friend').click()
    await expect(page.getByRole('button', { name: 'Pending, Cleo Marchetti' })).toBeDisabled()
    answerInvitation(backend.data, 'cleo', 'ada', true)
    await expect(page.getByRole('button', { name: 'Friend, Cleo Marchetti' })).toBeDisabled()
    await page.goBack()
    await expect(button(page, '7 Friends')).toBeVisible()
  },
)

journey(
  'the page’s addresses open the settings, and lead back to the page below',
  async ({ page, signIn }) => {
    const goTo = (path: string) => page.evaluate((path) => window.simulatedGame!.emit('navigate', path), path)
    await signIn('ada')
    await openInGame(page, 'LMR', {}, '/user/settings')
    await expect(title(page, 'Settings')).toBeInViewport({ ratio: 1 })
    await untilGesturesLoaded(page)
    const finger = await touchDown(page.locator('body'), [20, 500])
    await finger.move(250, 4)
    await finger.lift()
    await expect(title(page, 'Settings')).toHaveCount(0)
    await expect(page).toHaveURL(/\/user(\?|$)/)

    for (const [name, slide, isLeft] of [
      ['5 Friends', '5 Friends', false],
      ['Add Friends', 'Add Friends', true],
    ] as const) {
      await button(page, name).click()
      await expect(title(page, slide)).toBeVisible()
      await goTo('/user/settings')
      await expect(title(page, 'Settings')).toBeVisible()
      await button(page, 'Back').click()
      await expect(title(page, 'Settings')).toHaveCount(0)
      await expect(title(page, slide)).toHaveCount(isLeft ? 0 : 1)
      if (!isLeft) await button(page, 'Back').click()
    }
    await expect(button(page, 'Add Friends')).toBeVisible()
  },
)
