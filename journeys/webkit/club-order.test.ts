import { expect, webkit } from './webkit'

const GROUP = 'Canal Climbers'
const PATIENCE = { timeout: 30_000 }

webkit('a group that is held and dragged stays where it is put', async ({ phone, backend, openApp }) => {
  const getOrder = () => backend.data.clubMembers.byPerson.get('wanda').clubOrder
  const findPlace = () =>
    phone.evaluate((name) => {
      const groups = Array.from(document.querySelectorAll('[data-test-id=ClubListWheelId] [data-club-id]'))
      const group = groups.find((group) => group.ariaLabel === name)
      // It can be moved once it is a button.
      return group?.role === 'button' ? groups.indexOf(group) : null
    }, GROUP)
  const expectPlace = (place: number) => expect.poll(findPlace, PATIENCE).toBe(place)

  await openApp('/clubs', { as: 'wanda' })
  await expectPlace(0)
  await phone.swipe(GROUP, 104, 0, 500)
  // On a slow machine, the finger may lift before the group has followed all the way.
  await expect.poll(findPlace, PATIENCE).toBeGreaterThan(0)
  const getStoredPlace = () => getOrder().indexOf('canal-climbers')
  await expect.poll(getStoredPlace).toBeGreaterThan(0)
  await expectPlace(getStoredPlace())
})
