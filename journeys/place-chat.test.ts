import { createPlaceChat } from '../backend/chat/places/PlaceChat'
import type { Backend } from '../backend/createBackend'
import { findObject } from '../backend/map/objects/findObjects'
import { readTexts } from '../build/textFiles'
import { encodeActionData } from '../src/core/navigation/url-actions/actionData'
import { awaitToast } from './awaitToast'
import { findOnMap } from './findOnMap'
import { expect, journey } from './journey'
import { MAP_TIMEOUT } from './MAP_TIMEOUT'
import { showKeyboard } from './showKeyboard'

const [MILL, LAKE] = ['mrl-gym-12800-8516-1', 'mrl-gym-12800-8516-0'] as const

journey.use({
  permissions: ['geolocation'],
  geolocation: { latitude: 51.4769, longitude: 0 },
  deviceScaleFactor: 1,
})

/** Starts raids at both gyms, where nobody is talking yet. */
function arrangeGyms({ control }: Backend) {
  const inMinutes = (minutes: number) => new Date(Date.now() + minutes * 60_000).toISOString()
  const raid = {
    rating: 5,
    startTime: inMinutes(-30),
    hatchTime: inMinutes(-10),
    endTime: inMinutes(60),
    bossName: 'Fennoc',
  }
  for (const id of [MILL, LAKE])
    control.changeMapObject(id, { mrlGym: { raid, beacons: [], chat: createPlaceChat('MRL', id, 0) } })
}

const whereIsAda = ({ data }: Backend) => data.placeChats.present.get('ada')?.chat.entityId

journey('people go from one gym’s chat to the next, and leave it', async ({ page, backend, openApp }) => {
  arrangeGyms(backend)
  await openApp(`/activity-center/morletta/map?lat=51.4769&lng=0.001&z=16&mapObjId=${MILL}`)
  const card = page.getByRole('region', { name: 'Selected' })
  const chat = card.getByRole('button', { name: 'Chat' })
  const drawer = page.getByRole('dialog')
  const open = async () => {
    await chat.click(MAP_TIMEOUT)
    await expect(drawer).toHaveAccessibleName('Ada Fernsby')
  }
  await open()
  await page.goBack()
  await expect(drawer).toHaveCount(0)
  await expect(card.getByText('1 active')).toBeVisible()
  await open()
  await page.touchscreen.tap(195, 40)
  await expect(drawer).toHaveCount(0)

  const { x, y } = findOnMap(page, findObject(backend.data.mapObjects, LAKE)!.place)
  await page.mouse.click(x, y)
  await expect(page).toHaveURL(new RegExp(LAKE), MAP_TIMEOUT)
  await open()
  expect(whereIsAda(backend)).toBe(LAKE)

  await drawer.getByRole('button', { name: 'More options' }).click()
  const farewell = awaitToast(page, 'You have left the chat')
  await page.getByRole('button', { name: 'Leave chat' }).click()
  await farewell
  await expect(drawer).toHaveCount(0)
  await expect(card.getByText('0 Flares')).toHaveText(/^0 Flares$/)
  expect(whereIsAda(backend)).toBeUndefined()
})

journey(
  'a link leads into a gym’s chat, which makes room for the keyboard',
  async ({ page, backend, openApp }) => {
    arrangeGyms(backend)
    const data = encodeActionData({ game: 'MRL' })
    const link = `/map?lat=51.4769&lng=0.001&mapObjId=${MILL}&action=showPoiChat&actionData=${data}`
    await openApp(link)
    const drawer = page.getByRole('dialog', { name: 'Ada Fernsby' })
    await expect(drawer).toBeVisible(MAP_TIMEOUT)
    await expect.poll(() => whereIsAda(backend)).toBe(MILL)

    // In German, the three buttons below the messages have longer texts.
    await page.goto(`${link}&language=de`)
    await expect(drawer).toBeVisible(MAP_TIMEOUT)

    await showKeyboard(page, 336)
    await expect.poll(async () => (await drawer.boundingBox())!.y).toBeLessThan(100)
    const { y, height } = (await drawer.getByRole('textbox').boundingBox())!
    expect(y + height).toBeLessThan(844 - 336)

    // Even large letters on a small phone leave room for the messages.
    await showKeyboard(page, 0)
    await page.setViewportSize({ width: 320, height: 568 })
    await page.addStyleTag({ content: 'html { font-size: 200% }' })
    const flare = drawer.getByRole('button', { name: readTexts('de').LIGHT_FLARE! })
    await expect.poll(async () => (await flare.boundingBox())!.height).toBeLessThan(60)
  },
)
