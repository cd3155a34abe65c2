import type { Page } from '@playwright/test'
import { expect, journey } from '../journey'

async function openComments(page: Page, meetup: string) {
  await page.getByRole('button', { name: meetup, exact: true }).click()
  await page.getByRole('button', { name: 'Add comment' }).click()
}
/** The page beneath shows the latest ones, too. */
const getPane = (page: Page) => page.getByRole('dialog', { name: 'Comments' })
const say = async (page: Page, text: string) => {
  await page.getByPlaceholder('Add comment').fill(text)
  await page.keyboard.press('Enter')
}

journey(
  'many comments come without a jump, and a new one is brought into view',
  async ({ page, backend, openApp }) => {
    await openApp()
    await openComments(page, 'Sunday picnic')
    const comment = (text: string) => getPane(page).locator('[data-comment-id]', { hasText: text })
    await expect(comment('(130)')).toBeVisible()
    const scrollToEnd = () =>
      comment('')
        .first()
        .evaluate((row) => {
          let list = row
          while (getComputedStyle(list).overflowY !== 'auto') list = list.parentElement!
          list.scrollTop = list.scrollHeight
        })

    backend.control.answer('CommentConnectionLoaderQuery', { after: 1000 })
    await scrollToEnd()
    const lastOfPage = comment('(81)')
    await expect(lastOfPage).toBeInViewport()
    await expect(comment('(80)')).toHaveCount(0)
    const place = await lastOfPage.boundingBox()
    await expect(comment('(80)')).toBeAttached()
    expect(await lastOfPage.boundingBox()).toEqual(place)

    await expect(async () => {
      await scrollToEnd()
      await expect(page.getByText('I am in!', { exact: true })).toBeInViewport({ timeout: 200 })
    }).toPass()
    await say(page, 'Is there a plan for rain?')
    await expect(comment('Is there a plan for rain?')).toBeInViewport()
  },
)

journey('two people talk below a meetup', async ({ page, backend, openApp }) => {
  // Only administrators use the web site.
  backend.control.changePerson('bruno', { isSuperAdmin: true })
  await openApp('/activity-center', { as: 'bruno' })
  await openComments(page, 'Harbour walk')
  await say(page, 'Who brings the biscuits?')
  await expect(getPane(page).getByText('Who brings the biscuits?')).toBeInViewport()

  await page.goto('about:blank')
  await openApp()
  await openComments(page, 'Harbour walk')
  const question = getPane(page).locator('[data-comment-id]', { hasText: 'Who brings the biscuits?' })
  await question.getByRole('button', { name: 'Reply' }).click()
  await expect(page.getByText('Replying to Bruno Okafor')).toBeVisible()
  await say(page, 'I do!')
  await expect(page.getByText('I do!')).toBeInViewport()
  await expect(question.getByRole('button', { name: 'Hide reply' })).toBeVisible()
})
