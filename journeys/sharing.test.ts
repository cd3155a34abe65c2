import type { Locator, Page } from '@playwright/test'
import { button } from './button'
import { expectSubscribed } from './expectSubscribed'
import { findButtons } from './findButtons'
import { expect, journey } from './journey'
import { getMyMeetupsPath } from './meetups/getMyMeetupsPath'
import { IN_TOWN } from './meetups/IN_TOWN'

journey.use(IN_TOWN)

const GYM = '/activity-center/walkers/map?lat=51.4769&lng=0.001&z=15&mapObjId=mrl-gym-12800-8516-1'

async function openSheetOfPicnic(page: Page) {
  const picnic = page.locator('[data-test-name="Sunday picnic"]').last()
  await picnic.scrollIntoViewIfNeeded()
  await picnic.getByRole('button', { name: 'More options' }).click()
  await button(page, 'Share').click()
}

/** Friends without a conversation can only be found by searching. */
async function sendToMila(page: Page) {
  await page.getByPlaceholder('Search').fill('mila')
  const mila = page.locator('button[role="checkbox"]', { hasText: 'Mila Sorensen' })
  await expect(mila).toHaveCount(1)
  await mila.click()
  await expect(page.getByText('Mila Sorensen selected')).toBeVisible()
  await button(page, 'Send').click()
}

async function expectAbove(first: Locator, second: Locator) {
  await expect(first).toBeVisible()
  await expect(second).toBeVisible()
  expect((await first.boundingBox())!.y).toBeLessThan((await second.boundingBox())!.y)
}

journey(
  'everything shared with a friend goes into one conversation, which moves to the top of their list',
  async ({ page, backend, openApp, openSecondPage, expectedErrors }) => {
    backend.control.changePerson('ada', { friendIds: ['mila'] })
    // At some times of day there is a raid, and the card is named after it.
    backend.control.changeMapObject('mrl-gym-12800-8516-1', { mrlGym: { raid: null } })
    const milasPage = await openSecondPage({ as: 'mila' })
    await milasPage.goto('/messages')
    const ada = button(milasPage, /^Ada/)
    const formerFirst = button(milasPage, /^Bakery breakfast/)
    await expect(formerFirst).toBeVisible()
    await expectSubscribed(backend, 'mila')

    await openApp(getMyMeetupsPath())
    await openSheetOfPicnic(page)
    // The meetup is shared, but the response gets lost.
    expectedErrors.push(/504/, /Sorry, something went wrong/)
    backend.control.answer('ShareEventMutation', { status: 504, isDone: true })
    await sendToMila(page)
    await expectAbove(ada, formerFirst)
    await button(page, 'Send').click()
    await expect(button(page, 'Send')).toHaveCount(0)
    await expect(page).toHaveURL(/activity-center/)

    await page.goto(GYM)
    await button(page, 'Share').click()
    await sendToMila(page)
    await expect(page).toHaveURL(/\/messages\/channel\/ada-mila/)
    await ada.click()
    for (const screen of [page, milasPage]) {
      const messages = screen.getByRole('log')
      await expect(messages.getByText('Sunday picnic')).toHaveCount(1)
      await expect(messages.getByText('Gym at The Slightly Damp Lion')).toBeVisible()
    }
    expect(backend.data.messages.get('ada-mila')).toHaveLength(2)

    await page.goBack()
    await page.getByRole('link', { name: 'Messages' }).click()
    await expectAbove(button(page, /^Mila/), button(page, /^Bruno/))
  },
)

journey('the share sheet leaves the list of conversations as it was', async ({ page, backend, openApp }) => {
  const getQueries = () =>
    backend.control.getReceived('DmConnectionLoaderQuery').map(({ variables }) => variables.first)
  backend.control.crowdConversations('ada', 200)
  await openApp('/messages')
  await expect(button(page, /Bruno Okafor/)).toBeVisible()
  await page.mouse.move(200, 400)
  await expect(async () => {
    await page.mouse.wheel(0, 2000)
    expect(getQueries()).toEqual([50, 50, 50])
  }).toPass()
  await page.mouse.wheel(0, -300)
  const before = await findButtons(page)

  await button(page, /^Go to list/).click()
  await page.getByText('View all').first().click()
  await openSheetOfPicnic(page)
  await expect(page.locator('button[role="checkbox"]', { hasText: 'Bruno Okafor' })).toBeVisible()
  await button(page, 'Back').click()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await button(page, 'Back').click()
  await page.getByRole('link', { name: 'Messages' }).click()
  expect(await findButtons(page)).toEqual(before)
  // The sheet has requested everything that was loaded, and so has the list after the return.
  await expect.poll(getQueries).toEqual([50, 50, 50, 150, 150])
})
