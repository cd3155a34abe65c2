import { publishChange } from '../../backend/meetups/attendance'
import { awaitToast } from '../awaitToast'
import { button } from '../button'
import { expectSubscribed } from '../expectSubscribed'
import { expect, journey } from '../journey'
import { openInGame, openOnPhone, phoneOf } from '../simulated'
import { getMyMeetupsPath } from './getMyMeetupsPath'
import { IN_TOWN } from './IN_TOWN'

journey.use(IN_TOWN)

const DAY_MS = 86_400_000

journey(
  'somebody who is looking at a meetup sees others come and go',
  async ({ page, backend, openSecondPage, openApp }) => {
    const meetup = backend.data.meetups.known.get('harbour-walk')!
    meetup.startsAt += DAY_MS
    meetup.endsAt! += DAY_MS
    meetup.answers.set('bruno', 'ACCEPTED')
    await openApp()
    await button(page, 'Harbour walk').click()
    const going = page
      .getByRole('dialog')
      .locator('section section')
      .filter({ has: button(page, 'Going') })
    await expect(going).toContainText('19')
    await going.scrollIntoViewIfNeeded()
    const place = await going.boundingBox()
    const [label, face] = [going.getByText('Going', { exact: true }), going.locator('img').first()]
    expect((await label.boundingBox())!.x).toBeCloseTo((await face.boundingBox())!.x, 0)

    // The host can't come.
    const hostsPhone = await openSecondPage({ hasTouch: true })
    const phone = { ...phoneOf(backend, 'bruno'), permissions: { geolocation: 'granted' as const } }
    await openOnPhone(hostsPhone, 'ios', phone, getMyMeetupsPath('harbour-walk'))
    // The button looks disabled, but a tap on it says why.
    const reason = awaitToast(hostsPhone, 'Check in yourself before')
    await expect(button(hostsPhone, 'Scan code')).toBeInViewport({ ratio: 1 })
    await button(hostsPhone, 'Scan code').click({ force: true })
    await reason
    await expectSubscribed(backend, 'ada', 'meetup-harbour-walk')
    await button(hostsPhone.getByRole('dialog'), "I'm going").click()
    await hostsPhone.getByText("I'm Not Going").click()
    await expect(going).toContainText('18')

    let requests = 0
    page.on('request', (request) => {
      if (request.postData()?.includes('query EventDetailsQR_Query(')) requests++
    })
    for (const { id } of backend.data.accounts.crowd.slice(20, 40)) {
      meetup.answers.set(id, 'ACCEPTED')
      publishChange(backend.data, meetup)
    }
    await expect(going).toContainText('38')
    expect(requests).toBeLessThanOrEqual(2)
    expect(await going.boundingBox()).toEqual(place)

    // The lines of the ribbon don't overlap when letters are larger.
    await page.addStyleTag({ content: 'html { font-size: 200% }' })
    const ribbon = page.getByRole('dialog').getByText('Hosted by a Community Ambassador')
    const [lineHeight, fontSize] = await ribbon.evaluate((text) => {
      const style = getComputedStyle(text)
      return [style.lineHeight, style.fontSize].map(Number.parseFloat)
    })
    expect(lineHeight).toBeGreaterThan(fontSize!)
    // And the label on the photo breaks between its words, not within one.
    await hostsPhone.addStyleTag({ content: 'html { font-size: 200% }' })
    const countLines = (text: HTMLElement) => {
      const range = document.createRange()
      range.selectNodeContents(text)
      return range.getClientRects().length
    }
    expect(await hostsPhone.getByText('Choose photo').evaluate(countLines)).toBe(2)

    // Faces scroll beneath the bar with the back button.
    const isFaceOnTop = await going
      .locator('img')
      .first()
      .evaluate((face) => {
        face.scrollIntoView()
        const { x, y, width, height } = face.getBoundingClientRect()
        return face.contains(document.elementFromPoint(x + width / 2, y + height / 2))
      })
    expect(isFaceOnTop).toBe(false)
  },
)

journey('somebody who declines their last meetup stays on its page', async ({ page, backend, openApp }) => {
  for (const { id, answers } of backend.data.meetups.known.values()) {
    if (id !== 'night-owls-council') answers.delete('ada')
  }
  await openApp()
  await button(page, 'Council of the Night Owls').click()
  const meetup = page.getByRole('dialog')
  await button(meetup, "I'm going").click()
  await page.getByText("I'm Not Going").click()
  await expect(button(meetup, "I'm not going")).toBeVisible()
  await button(meetup, 'Back').click()
  await expect(meetup).toHaveCount(0)
  await expect(page.getByText('My Meetups')).toHaveCount(0)
})

journey(
  'Hebrew texts read from right to left, and times stand after Arabic names',
  async ({ page, backend, openApp }) => {
    const text = 'נפגש ליד The old crane בשמונה'
    const meetup = backend.data.meetups.known.get('harbour-walk')!
    meetup.details = text
    Object.assign(meetup.comments.at(-1)!, { body: text, authorId: 'yara' })
    await openApp()
    await button(page, 'Harbour walk').click()
    const places = () =>
      page
        .getByRole('dialog')
        .getByText(text)
        .evaluateAll((written) =>
          written.map(({ firstChild }) =>
            ['נפגש', 'The', 'בשמונה'].map((word) => {
              const range = document.createRange()
              range.setStart(firstChild!, firstChild!.textContent!.indexOf(word))
              range.setEnd(firstChild!, range.startOffset + word.length)
              return range.getBoundingClientRect().x
            }),
          ),
        )
    await expect.poll(async () => (await places()).length).toBe(2)
    // The description begins at the right edge.
    expect((await places())[0]![0]).toBeGreaterThan(300)
    for (const [first, name, last] of await places()) {
      expect(first).toBeGreaterThan(name!)
      expect(name).toBeGreaterThan(last!)
    }
    const comment = page
      .getByRole('dialog')
      .locator('div', { hasText: /^يارا حداد/ })
      .last()
    const [name, time] = await comment
      .locator('span')
      .evaluateAll((parts) => parts.map((part) => part.getBoundingClientRect()))
    expect(time!.left).toBeGreaterThanOrEqual(name!.right)
  },
)

journey('inside the game, a meetup can only be changed in the app', async ({ page, signIn }) => {
  await signIn('ada')
  await openInGame(page, 'MRL', {}, '/experience/meetup/sunday-picnic')
  await page.getByRole('dialog').getByRole('button', { name: 'Edit' }).first().click()
  await expect(page.getByText('Get Quillmar')).toBeVisible()
})
