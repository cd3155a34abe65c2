import { expect, webkit } from './webkit'

const GROUP = 'Canal Climbers'

webkit('a group that is held and dragged stays where it is put', async ({ phone, openApp }) => {
  const findPlace = () =>
    phone.evaluate((name) => {
      const groups = Array.from(document.querySelectorAll('[data-test-id=ClubListWheelId] [data-club-id]'))
      const group = groups.find((group) => group.ariaLabel === name)
      // It can be moved once it is a button.
      return group?.role === 'button' ? groups.indexOf(group) : null
    }, GROUP)
  const expectPlace = (place: number) => expect.poll(findPlace, { timeout: 30_000 }).toBe(place)

  await openApp('/clubs', { as: 'wanda' })
  await expectPlace(0)
  await phone.swipe(GROUP, 104, 0, 500)
  await expectPlace(2)
  await openApp('/clubs', { as: 'wanda' })
  await expectPlace(2)
})
