import { advanceClock } from './advanceClock'
import { button } from './button'
import { expectLandingPage } from './expectLandingPage'
import { followRequests } from './followRequests'
import { expect, journey } from './journey'

journey(
  'people who get no answer can try again, and get in with the next answer',
  async ({ page, backend, openApp, expectedErrors }) => {
    expectedErrors.push(/has not answered in time/, /brought no data/)
    const untilAnswered = followRequests(page)
    /** The queries that stay unanswered. */
    let lost = /isThere_Query|checkSession_Query/
    /** Waits until the query has arrived `nth` times, and then until the app gives up on it. */
    const waitInVain = async (query: string, nth: number) => {
      const countReceived = () => backend.control.getReceived(query).length
      await expect.poll(countReceived).toBe(nth)
      await advanceClock(page, 31_000, () => untilAnswered(lost))
    }
    await page.clock.install()
    // The page's first script sends the first queries. If they are still unanswered, the app sends them again.
    backend.control.answer('checkSession_Query', { never: true, times: 2 })
    // Otherwise, the app would try again by itself.
    backend.control.answer('isThere_Query', { never: true, times: 20 })
    await openApp('/activity-center')
    await waitInVain('checkSession_Query', 1)
    await waitInVain('checkSession_Query', 2)
    await expectLandingPage(page)

    lost = /isThere_Query|App_hydrate_Query|MapAndActivities_page_Query/
    // The app sends this one before it renders, and again afterwards.
    backend.control.answer('App_hydrate_Query', { never: true, times: 3 })
    backend.control.answer('MapAndActivities_page_Query', { never: true })
    await page.reload()
    await waitInVain('App_hydrate_Query', 2)
    await waitInVain('App_hydrate_Query', 3)
    await waitInVain('App_hydrate_Query', 4)
    await button(page, 'Retry').click()

    await waitInVain('MapAndActivities_page_Query', 1)
    await expect(page.getByRole('alert')).toBeVisible()
    await button(page, 'Reload').click()
    await expect(button(page, 'Map')).toBeVisible()
  },
)
