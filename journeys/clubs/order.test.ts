import type { Page } from '@playwright/test'
import { sendMutation } from '../../backend/graphql/sendMutation'
import { awaitToast } from '../awaitToast'
import { expectSubscribed } from '../expectSubscribed'
import { expect, journey } from '../journey'
import { moveByKeyboard } from '../moveByKeyboard'
import { openOnPhone, phoneOf, pressBack } from '../simulated'
import { touchDown } from '../touch'

const getClub = (page: Page, id: string) =>
  page.locator(`[data-test-id=ClubListWheelId] [data-club-id=${id}]`)

/** A group can be moved once it has stayed in view for a moment and the app knows what is new in it. */
const findMovable = async (page: Page, id: string) => {
  const club = getClub(page, id)
  await expect(club).toHaveRole('button')
  return club
}

const expectOrder = (page: Page, ids: string[]) =>
  expect
    .poll(async () => {
      const clubs = page.locator('[data-test-id=ClubListWheelId] [data-club-id]')
      const shown = await clubs.evaluateAll((found) => found.map((club) => club.getAttribute('data-club-id')))
      return shown.slice(0, ids.length)
    })
    .toEqual(ids)

journey.use({ expectedErrors: [/500|went wrong/] })

journey('people put their groups in order by finger and by keyboard', async ({ page, backend }) => {
  await openOnPhone(page, 'android', phoneOf(backend, 'wanda'), '/clubs')
  const first = await findMovable(page, 'canal-climbers')
  const finger = await touchDown(first, [20, 20])
  // Holding the group picks it up.
  await expect(page.getByText('Picked up Canal Climbers.')).toBeAttached()
  await finger.move(104, 0)
  await expect(page.getByText('Canal Climbers: number 3 of 60.')).toBeAttached()
  // Saving the first order takes so long that the second could overtake it, and then fails.
  const release = backend.control.hold('OrderClubsMutation', { status: 500 })
  await finger.lift()
  await expectOrder(page, ['canal-collectors', 'canal-gardeners', 'canal-climbers'])

  await (await findMovable(page, 'canal-collectors')).focus()
  await moveByKeyboard(page, 'Canal Collectors', 'ArrowRight', 'number 2 of 60.')
  const order = ['canal-gardeners', 'canal-collectors', 'canal-climbers', 'canal-runners']
  await expectOrder(page, order)
  await expect.poll(() => backend.control.getReceived('OrderClubsMutation')).toHaveLength(1)
  const failure = awaitToast(page, 'Sorry, something went wrong. Please try again.')
  release()
  await failure
  await expect.poll(() => backend.control.getReceived('OrderClubsMutation')).toHaveLength(2)
  await expect(page).toHaveURL(/\/clubs(?!.*clubId)/)

  await page.reload()
  await findMovable(page, 'canal-climbers')
  await expectOrder(page, order)

  // Only groups that stay in view request more.
  await first.hover()
  await page.mouse.wheel(9000, 0)
  await findMovable(page, 'rooftop-sketchers')
  const asked = backend.control.getReceived('ReorderableClubRenderer_Query')
  expect(asked.map(({ variables }) => variables.clubId)).not.toContain('fountain-climbers')
})

journey('a group that is held when somebody leaves the page stays in place', async ({ page, backend }) => {
  await openOnPhone(page, 'android', phoneOf(backend, 'wanda'), '/messages')
  await page.getByRole('link', { name: 'Groups' }).click()
  const finger = await touchDown(await findMovable(page, 'canal-collectors'), [20, 20])
  await expect(page.getByText('Picked up Canal Collectors.')).toBeAttached()
  await finger.move(104, 0)
  await pressBack(page)
  await expect(page.getByRole('heading', { name: 'Messages' })).toBeVisible()
  await expect(page.locator('[data-club-id=canal-collectors]:visible')).toHaveCount(0)
  await finger.lift()
  await page.getByRole('link', { name: 'Groups' }).click()
  await expectOrder(page, ['canal-climbers', 'canal-collectors'])
  expect(backend.control.getReceived('OrderClubsMutation')).toEqual([])
})

journey(
  'a group joined on another device comes last after a visit to another tab',
  async ({ page, backend }) => {
    await openOnPhone(page, 'android', phoneOf(backend, 'wanda'), '/clubs')
    await findMovable(page, 'canal-climbers')
    await expectSubscribed(backend, 'wanda')
    const countAnswers = () => backend.control.getReceived('Clubs_page_Query').length
    const before = countAnswers()
    await sendMutation(backend, 'wanda', 'joinClub', { clubId: 'solo-stroller' })
    await expect.poll(countAnswers).toBeGreaterThan(before)
    await page.getByRole('link', { name: 'Messages' }).click()
    await expect(page.getByRole('heading', { name: 'Messages' })).toBeVisible()
    await page.getByRole('link', { name: 'Groups' }).click()
    const clubs = page.locator('[data-test-id=ClubListWheelId] [data-club-id]')
    await expect(clubs.last()).toHaveAttribute('data-club-id', 'solo-stroller')
  },
)
