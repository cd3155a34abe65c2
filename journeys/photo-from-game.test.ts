import type { Page } from '@playwright/test'
import { awaitToast } from './awaitToast'
import { button } from './button'
import { expectSubscribed } from './expectSubscribed'
import { expect, journey } from './journey'
import { expectGame, openInGame, pressBack } from './simulated'

const UPLOAD = 'EmbedUpload.uploadFile' as const
/** Games encode a file's path twice. */
const PAGE = `/experience/media-share?shareFilePath=${encodeURIComponent(encodeURIComponent('/photos/100% windmill.png'))}`

const choose = (page: Page, name: string) =>
  page.locator('button[role="checkbox"]', { hasText: name }).first().click()
const send = (page: Page) => button(page, 'Send').click()
const photo = (page: Page) => page.getByRole('img', { name: 'photo' })
const photosIn = (page: Page) => page.getByRole('log').getByRole('button', { name: 'Open photo' })

journey(
  'a photo from a game appears once in a friend’s open conversation, although the first tries failed',
  async ({ page, backend, signIn, openSecondPage, expectedErrors }) => {
    expectedErrors.push(/No network/, /504/, /Sorry, something went wrong/)
    // The web site admits only administrators.
    backend.control.changePerson('bruno', { isSuperAdmin: true })
    const brunosPage = await openSecondPage({ as: 'bruno' })
    await brunosPage.goto('/messages/channel/ada-bruno')
    await expect(brunosPage.getByRole('log')).toBeVisible()
    await expectSubscribed(backend, 'bruno')
    const before = await photosIn(brunosPage).count()

    await signIn('ada')
    await openInGame(page, 'LMR', { answers: { [UPLOAD]: { error: 'No network' } } }, PAGE)
    await expect(page.getByText(/^Something went wrong while uploading/)).toBeVisible()
    await page.evaluate((action) => window.simulatedGame!.answer(action), UPLOAD)
    await choose(page, 'Bruno Okafor')
    // The photo arrives, but the response gets lost.
    backend.control.answer('SharePhotoMutation', { status: 504, isDone: true })
    const failure = awaitToast(page, 'Something went wrong with sharing your photo.')
    await send(page)
    await failure
    await expect(photo(page)).toBeVisible()
    await button(page, 'Send').dblclick()

    await expect(page).toHaveURL(/\/messages\/channel\/ada-bruno$/)
    for (const screen of [page, brunosPage]) await expect(photosIn(screen)).toHaveCount(before + 1)
    const { attachments } = backend.data.messages.get('ada-bruno').at(-1)!
    expect(attachments).toMatchObject([{ filename: '100% windmill.png', type: 'image/png' }])
    const picture = photosIn(brunosPage).last().locator('img')
    await expect.poll(() => picture.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBe(600)
  },
)

journey(
  'while the game is silent, the page says what is missing, can try again, and always offers a way back',
  async ({ page, signIn, expectedErrors }) => {
    expectedErrors.push(/Interop failed to respond/, /did not pass validation/, /invalid values/)
    await signIn('ada')
    await page.clock.install()
    const silence = { never: true }
    await openInGame(page, 'MRL', { answers: { [UPLOAD]: silence, 'Filesystem.stat': silence } }, PAGE)
    await choose(page, 'Bruno Okafor')
    await send(page)
    await expect(button(page, 'Send')).toHaveAttribute('aria-busy', 'true')
    await pressBack(page)
    const question = page.getByRole('dialog', { name: 'your photo may not be sent' })
    await button(question, 'Cancel').click()
    await page.evaluate((action) => window.simulatedGame!.answer(action, { data: {} }), UPLOAD)
    await page.clock.fastForward(31_000)
    const failure = page.getByText(/^Something went wrong while uploading/).first()
    await expect(failure).toBeVisible()
    await expect(button(page, 'Send')).toHaveAttribute('aria-busy', 'false')

    await page.evaluate((action) => window.simulatedGame!.answer(action), UPLOAD)
    await button(page, 'Retry').click()
    await expect(photo(page)).toBeVisible()
    await button(page, 'Back').click()
    await expectGame(page)
  },
)

journey('a photo starts the conversation with a friend', async ({ page, backend, signIn }) => {
  backend.control.changePerson('ada', { friendIds: ['greta'] })
  await signIn('ada')
  await openInGame(page, 'LMR', {}, PAGE)
  await page.getByPlaceholder('Search').fill('greta')
  await choose(page, 'Greta Novak')
  const success = awaitToast(page, 'Shared!')
  await send(page)
  await success
  await expect(page).toHaveURL(/\/messages\/channel\/ada-greta$/)
  await expect(photosIn(page)).toHaveCount(1)
})
