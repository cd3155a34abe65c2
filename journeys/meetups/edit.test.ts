import { writeFile } from 'node:fs/promises'
import type { Page } from '@playwright/test'
import { awaitToast } from '../awaitToast'
import { findAccessibilityProblems } from '../findAccessibilityProblems'
import { expect, journey } from '../journey'
import { getMyMeetupsPath } from './getMyMeetupsPath'
import { IN_TOWN } from './IN_TOWN'

journey.use(IN_TOWN)

// A trace would store the 20 MB photo again in each step.
journey.use({ trace: 'off' })

const card = (page: Page) => page.locator('[data-test-name="Sunday picnic"]')

async function openForm(page: Page): Promise<void> {
  // The card's buttons appear once it is in view.
  await card(page).scrollIntoViewIfNeeded()
  await card(page).getByRole('button', { name: 'More options' }).click()
  await page.getByRole('button', { name: 'Edit meetup' }).click()
}

async function save(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Save' }).click()
  await expect(page.getByRole('dialog')).toHaveCount(0)
}

journey(
  'a host moves a meetup by an hour, has it end after midnight, and then calls it off',
  async ({ page, openApp }) => {
    journey.slow()
    await openApp(getMyMeetupsPath())
    const time = card(page).getByText(/ [AP]M - /)
    const timeBefore = await time.innerText()
    await openForm(page)
    const turnWheel = async (row: string, field: RegExp, turn: (time: Date) => void) => {
      await page.getByRole('group', { name: row }).getByRole('button', { name: field }).click()
      const wheel = page.locator('ion-datetime:visible')
      // The date wheel only uses local time.
      const time = new Date(`${await wheel.evaluate((wheel: HTMLIonDatetimeElement) => wheel.value)}Z`)
      turn(time)
      await wheel.evaluate(
        (wheel: HTMLIonDatetimeElement, value) => {
          wheel.value = value
        },
        time.toISOString().slice(0, 19),
      )
      await page.getByRole('button', { name: 'Done' }).click()
      await expect(wheel).toHaveCount(0)
    }
    await turnWheel('Start date', /^TIME/, (time) => time.setUTCHours(time.getUTCHours() + 1))
    await turnWheel('End date', /^TIME/, (time) => time.setUTCHours(0, 30))
    await turnWheel('End date', /^END DATE/, (time) => time.setUTCDate(time.getUTCDate() + 1))
    await expect(page.getByRole('button', { name: 'TIME, 12:30 AM' })).toBeVisible()
    await expect.poll(() => findAccessibilityProblems(page)).toEqual([])
    await save(page)
    await expect(time).not.toHaveText(timeBefore)

    await openForm(page)
    const deleteButton = page.getByRole('button', { name: 'Delete meetup' })
    await deleteButton.click()
    await page.getByRole('button', { name: 'Cancel' }).click()
    await expect(page.getByRole('dialog', { name: 'Delete this meetup?' })).toBeHidden()
    await deleteButton.click()
    await page.getByRole('button', { name: 'Delete', exact: true }).click()
    await expect(card(page)).toHaveCount(0)
    await expect(page.getByRole('dialog')).toHaveCount(0)
  },
)

journey(
  'a meetup that its host deletes on one device is gone on the other, too',
  async ({ page, backend, openApp, openSecondPage }) => {
    const other = await openSecondPage({ ...IN_TOWN, as: 'ada' })
    await other.goto(getMyMeetupsPath('sunday-picnic'))
    await openApp(getMyMeetupsPath('sunday-picnic'))
    // Anything pushed before a device listens is lost.
    await expect.poll(() => backend.data.realtime.getSubscribers('meetup-sunday-picnic')).toHaveLength(2)
    const note = 'This meetup is no longer available.'
    await page.evaluate((note) => {
      const watch = () => {
        if (document.body.textContent.includes(note)) document.body.dataset.hasSaidSo = 'true'
      }
      new MutationObserver(watch).observe(document.body, { subtree: true, childList: true })
    }, note)

    await page.getByRole('dialog').getByRole('button', { name: 'More options' }).click()
    await page.getByRole('button', { name: 'Edit meetup' }).click()
    await page.getByRole('button', { name: 'Delete meetup' }).click()
    await page.getByRole('button', { name: 'Delete', exact: true }).click()
    await expect(other.getByText(note)).toBeVisible()
    // The person who deletes it leaves its page without a notice.
    await expect(page.getByRole('dialog')).toHaveCount(0)
    await expect(page.locator('[data-has-said-so]')).toHaveCount(0)
  },
)

/** A grey picture of 20 MB. */
function createBitmap(): Buffer {
  const width = 2600
  const bytes = Buffer.alloc(54 + 3 * width * width, 0x60).fill(0, 0, 54)
  bytes.write('BM')
  bytes.writeUInt32LE(bytes.length, 2)
  bytes.writeUInt32LE(54, 10)
  bytes.writeUInt32LE(40, 14)
  bytes.writeUInt32LE(width, 18)
  bytes.writeUInt32LE(width, 22)
  bytes.writeUInt16LE(1, 26)
  bytes.writeUInt16LE(24, 28)
  return bytes
}

journey(
  'a host’s meetup keeps its photo until another one can be used, even one of 20 MB',
  async ({ page, openApp, backend, expectedErrors }, testInfo) => {
    journey.setTimeout(120_000)
    expectedErrors.push(/File type not supported/, /EncodingError/)
    await openApp(getMyMeetupsPath())
    await openForm(page)
    const description = page.getByRole('textbox', { name: /^DESCRIPTION/ })
    await description.fill('Bring cake')
    const button = page.getByRole('button', { name: 'CHOOSE PHOTO' })
    const photo = button.locator('img')
    const savedPhoto = (await photo.getAttribute('src'))!
    const choose = async (name: string, content: string | Buffer) => {
      const path = testInfo.outputPath(name)
      await writeFile(path, content)
      const chooser = page.waitForEvent('filechooser')
      await button.click()
      await (await chooser).setFiles(path)
    }

    for (const name of ['notes.txt', 'broken.png']) {
      const words = 'File type not supported. Please try a different one.'
      const refusal = awaitToast(page, words)
      await choose(name, 'Meet at six')
      await refusal
      await expect(page.getByText(words)).toHaveCount(0)
      await expect(photo).toHaveAttribute('src', savedPhoto)
    }
    await choose('huge.bmp', createBitmap())
    await expect(photo).toHaveAttribute('src', /^data:image/, { timeout: 60_000 })
    await save(page)

    const { photoId, details } = backend.data.meetups.known.get('sunday-picnic')!
    expect(details).toBe('Bring cake')
    expect(backend.data.images.get(photoId!)?.type).toBe('image/jpeg')
    await expect(card(page).locator(`img[src*="${photoId}"]`)).toBeVisible()
  },
)
