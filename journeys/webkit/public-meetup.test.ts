import { putOnMap } from '../../backend/meetups/putOnMap'
import { expectWayToShop } from '../expectWayToShop'
import { expect, webkit } from './webkit'

const KEYS = { Tab: '\uE004', Enter: '\uE007' }

webkit(
  'a stranger gets from a meetup to the shop by keyboard, with large letters',
  async ({ phone, backend }) => {
    putOnMap(backend.data, backend.data.meetups.known.get('harbour-walk')!)
    await phone.goto('/public/meetup/made-harbour-walk')
    await phone.expectVisible('Harbour walk')
    await phone.evaluate(() => {
      document.documentElement.style.fontSize = '200%'
      window.resizeTo(320, 640)
    })
    await expectWayToShop(phone, (key) => phone.type(KEYS[key]))
    await expect
      .poll(() => phone.evaluate(() => document.activeElement?.getAttribute('href')))
      .toMatch(/android$/)
  },
)
