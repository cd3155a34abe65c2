import type { Page } from '@playwright/test'
import { publishChange } from '../../backend/meetups/attendance'
import { button } from '../button'
import { expectSubscribed } from '../expectSubscribed'
import { expect, journey } from '../journey'
import { IN_TOWN } from './IN_TOWN'

journey.use(IN_TOWN)

/** The backend responds to the query at once, but the response only arrives when the returned function is called. */
async function holdResponse(page: Page, query: string): Promise<() => void> {
  let release = () => {}
  const released = new Promise<void>((resolve) => {
    release = resolve
  })
  await page.route(
    (url) => url.pathname === '/graphql',
    async (route) => {
      if (!route.request().postData()?.includes(`query ${query}(`)) return route.fallback()
      const response = await route.fetch()
      await released
      await route.fulfill({ response })
    },
  )
  return release
}

journey(
  'a response from before somebody declined a meetup does not undo that',
  async ({ page, backend, openApp }) => {
    const countRequests = () => backend.control.getReceived('EventDetailsQR_Query').length
    await openApp()
    await button(page, 'Council of the Night Owls').click()
    const meetup = page.getByRole('dialog')
    await expect(button(meetup, "I'm going")).toBeVisible()

    await expectSubscribed(backend, 'ada', 'meetup-night-owls-council')
    const before = countRequests()
    const release = await holdResponse(page, 'EventDetailsQR_Query')
    publishChange(backend.data, backend.data.meetups.known.get('night-owls-council')!)
    await expect.poll(countRequests).toBeGreaterThan(before)
    await button(meetup, "I'm going").click()
    await page.getByText("I'm Not Going").click()
    await expect(button(meetup, "I'm not going")).toBeVisible()

    const late = page.waitForResponse((response) =>
      Boolean(response.request().postData()?.includes('query EventDetailsQR_Query(')),
    )
    release()
    await late
    await page.waitForTimeout(500)
    await expect(button(meetup, "I'm not going")).toBeVisible()
  },
)
