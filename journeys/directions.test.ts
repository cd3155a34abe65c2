import { button } from './button'
import { expect, journey } from './journey'
import { openOnPhone, phoneOf } from './simulated'

journey(
  'on a phone with several navigation apps, people choose the one that shows the way to a meetup',
  async ({ page, backend }) => {
    await openOnPhone(page, 'ios', phoneOf(backend, 'ada'), '/experience/meetup/harbour-walk')
    await button(page, /^The old crane/).click()
    await button(page, 'Wayfarer').click()
    const findOpenedApp = () =>
      page.evaluate(
        () => window.simulatedPhone!.calls.find(({ method }) => method === 'Navigation.navigate')?.options,
      )
    await expect.poll(findOpenedApp).toMatchObject({ app: 'wayfarer' })
    await expect(page.getByRole('dialog', { name: 'Open with' })).toHaveCount(0)
  },
)
