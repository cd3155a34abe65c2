import type { Locator, Page } from '@playwright/test'
import { publishChange } from '../../backend/meetups/attendance'
import { createComment } from '../../backend/meetups/comments/Comment'
import { expectSubscribed } from '../expectSubscribed'
import { expect, journey } from '../journey'
import { untilDrawn } from '../untilDrawn'
import { getMyMeetupsPath } from './getMyMeetupsPath'
import { IN_TOWN } from './IN_TOWN'

journey.use(IN_TOWN)

const openComments = async (page: Page) => {
  await page.getByRole('button', { name: 'Add comment' }).click()
  await expect(page.getByPlaceholder('Add comment')).toBeFocused()
}

/** Where something is once the pane has slid in. */
async function readSteadyBox(part: Locator) {
  await (await part.elementHandle())!.waitForElementState('stable')
  return part.boundingBox()
}

/** Only the dialog: the page below it shows the latest comments, too. */
const getPane = (page: Page) => page.getByRole('dialog', { name: 'Comments' })
const say = async (page: Page, text: string) => {
  await page.getByPlaceholder('Add comment').fill(text)
  await untilDrawn(page)
  await page.keyboard.press('Enter')
}

const scrollBy = (page: Page, pixels: number) =>
  getPane(page).evaluate((pane, pixels) => {
    const list = [...pane.querySelectorAll('*')].find((part) => getComputedStyle(part).overflowY === 'auto')!
    list.scrollTop += pixels
  }, pixels)

journey(
  'many comments load without a jump, and a new one is brought into view',
  async ({ page, backend, openApp }) => {
    await openApp(getMyMeetupsPath('sunday-picnic'))
    await openComments(page)
    const comment = (text: string) => getPane(page).locator('[data-comment-id]', { hasText: text })
    await expect(comment('(130)')).toBeVisible()
    const scrollToEnd = () => scrollBy(page, 100_000)

    const release = backend.control.hold('CommentConnectionLoaderQuery')
    await scrollToEnd()
    const lastOfPage = comment('(81)')
    await expect(lastOfPage).toBeInViewport()
    await expect(comment('(80)')).toHaveCount(0)
    // After such a leap, the rows around it are still being drawn.
    await untilDrawn(page)
    const place = await readSteadyBox(lastOfPage)
    release()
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

journey(
  'somebody who scrolls fast through many comments sees all those in view at once, and none moves afterwards',
  async ({ page, backend, openApp }) => {
    const { comments } = backend.data.meetups.known.get('sunday-picnic')!
    const about = { entityId: 'sunday-picnic', entityType: 'event' } as const
    for (let day = 0; day < 50; day++) {
      comments.push(createComment(about, 'bruno', 'I bring a blanket. '.repeat(1 + ((day * 7) % 12))))
    }
    await openApp(getMyMeetupsPath('sunday-picnic'))
    await openComments(page)
    await expect(getPane(page).locator('[data-comment-id]').first()).toBeVisible()
    const moves = await getPane(page).evaluate(async (pane) => {
      const list = [...pane.querySelectorAll('*')].find(
        (part) => getComputedStyle(part).overflowY === 'auto',
      )!
      const readPlaces = () => {
        const { top: start, bottom: end } = list.getBoundingClientRect()
        const comments = Array.from(list.querySelectorAll('[data-comment-id]'), (comment) => {
          const { top, bottom } = comment.getBoundingClientRect()
          // The pane itself may still be sliding in.
          return { comment, top: top - start, isInView: bottom > start && top < end }
        })
        return new Map(comments.filter(({ isInView }) => isInView).map(({ comment, top }) => [comment, top]))
      }
      const moves: number[] = []
      for (const distance of [3500, -1200, 1500, -2500]) {
        list.scrollTop += distance
        let places = readPlaces()
        for (let frames = 0; frames < 60 || !places.size; frames++) {
          await new Promise(requestAnimationFrame)
          const now = readPlaces()
          for (const [comment, top] of now) {
            const move = top - (places.get(comment) ?? top)
            if (Math.abs(move) >= 1) moves.push(move)
          }
          places = now
        }
      }
      return moves
    })
    expect(moves).toEqual([])
  },
)

journey(
  'somebody reading the last loaded comments keeps their place while others write',
  async ({ page, backend, openApp }) => {
    const meetup = backend.data.meetups.known.get('sunday-picnic')!
    const about = { entityId: 'sunday-picnic', entityType: 'event' } as const
    await openApp(getMyMeetupsPath('sunday-picnic'))
    await openComments(page)
    await expectSubscribed(backend, 'ada', 'meetup-sunday-picnic')
    const comment = (text: string) => getPane(page).locator('[data-comment-id]', { hasText: text })
    await expect(comment('(130)')).toBeVisible()
    // Not near enough to the end for the next page to load.
    await getPane(page).evaluate((pane) => {
      const list = [...pane.querySelectorAll('*')].find(
        (part) => getComputedStyle(part).overflowY === 'auto',
      )!
      list.scrollTop = list.scrollHeight - list.clientHeight - 250
    })
    await expect(comment('(88)')).toBeInViewport()
    await untilDrawn(page)
    const place = await readSteadyBox(comment('(88)'))
    for (let count = 0; count < 6; count++) meetup.comments.push(createComment(about, 'bruno', 'I come, too'))
    publishChange(backend.data, meetup)
    await expect(comment('(80)')).toBeAttached()
    await expect.poll(() => comment('(88)').boundingBox()).toEqual(place)
  },
)

journey('the thread of a reply stays in view', async ({ page, backend, openApp }) => {
  const latest = backend.data.meetups.known.get('sunday-picnic')!.comments.at(-1)!
  const about = { entityId: latest.id, entityType: 'comment' } as const
  latest.replies = Array.from({ length: 12 }, (_, index) => createComment(about, 'bruno', `Reply ${index}`))
  await openApp(getMyMeetupsPath('sunday-picnic'))
  await openComments(page)
  const comment = (text: string) => getPane(page).locator('[data-comment-id]', { hasText: text })
  const isWhole = { ratio: 1 }

  await page.getByRole('button', { name: '12 replies' }).click()
  await expect(comment('Reply 11')).toBeAttached()
  await comment('(124)').getByRole('button', { name: 'Reply' }).click()
  await expect(comment('Reply 11')).toHaveCount(0)
  await expect(comment('(124)')).toBeInViewport(isWhole)

  await comment('(120)').getByRole('button', { name: 'Reply' }).click()
  // The phone's keyboard makes the page smaller.
  await page.setViewportSize({ width: 390, height: 510 })
  await expect(comment('(120)')).toBeInViewport(isWhole)

  await scrollBy(page, 3000)
  await expect(comment('(120)')).toHaveCount(0)
  await say(page, 'From afar')
  await expect(comment('From afar')).toBeInViewport(isWhole)

  // At the end of the list, this comment doesn't even have an empty box any more.
  await scrollBy(page, 1300)
  await comment('(105)').getByRole('button', { name: 'Reply' }).click()
  await expect(async () => {
    await scrollBy(page, 100_000)
    await expect(getPane(page).getByText('I am in!', { exact: true })).toBeInViewport({ timeout: 200 })
  }).toPass()
  await say(page, 'From the end')
  await expect(comment('From the end')).toBeInViewport(isWhole)
})

journey(
  'two people talk below a meetup, and each sees at once what the other writes',
  async ({ page, backend, openApp, openSecondPage }) => {
    // Only administrators may use the web site.
    backend.control.changePerson('bruno', { isSuperAdmin: true })
    const guest = await openSecondPage({ ...IN_TOWN, as: 'bruno' })
    await guest.goto(getMyMeetupsPath('harbour-walk'))
    await openApp(getMyMeetupsPath('harbour-walk'))
    for (const reader of [page, guest]) await openComments(reader)
    // Phones correct what people type, and Arabic words have their full stop on the left.
    await expect(page.getByPlaceholder('Add comment')).toHaveAttribute('autocorrect', 'on')
    await expect(page.getByPlaceholder('Add comment')).toHaveCSS('unicode-bidi', 'plaintext')
    for (const person of ['ada', 'bruno']) await expectSubscribed(backend, person, 'meetup-harbour-walk')
    await say(guest, 'Who brings the biscuits?')
    await expect(getPane(guest).getByText('Who brings the biscuits?')).toBeInViewport()

    const question = getPane(page).locator('[data-comment-id]', { hasText: 'Who brings the biscuits?' })
    await question.getByRole('button', { name: 'Reply' }).click()
    await expect(page.getByText('Replying to Bruno Okafor')).toBeVisible()
    await say(page, 'I do!')
    await expect(page.getByText('I do!')).toBeInViewport()
    await expect(question.getByRole('button', { name: 'Hide reply' })).toBeVisible()
    await getPane(guest).getByRole('button', { name: '1 reply' }).click()
    await expect(getPane(guest).getByText('I do!')).toBeInViewport()
  },
)
