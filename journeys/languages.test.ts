import type { Page } from '@playwright/test'
import { mapValues } from 'es-toolkit'
import { setBreaks } from '../build/setBreaks'
import { readTexts } from '../build/textFiles'
import { button } from './button'
import { findCutTexts } from './findCutTexts'
import { expect, journey } from './journey'
import { IN_TOWN } from './meetups/IN_TOWN'
import { agreeInBrowser, openOnPhone, phoneOf } from './simulated'

journey.use(IN_TOWN)

const expectLanguage = (page: Page, language: string) =>
  expect(page.locator('html')).toHaveAttribute('lang', language)

journey(
  'a web site opened in German stays German: signed in, on other tabs and after a reload',
  async ({ page }) => {
    const texts = readTexts('de')
    const notifications = page.getByRole('heading', { name: texts.NOTIFICATIONS! })
    await agreeInBrowser(page)
    await page.goto('/?language=de')
    await button(page, texts.SIGN_IN!).click()
    await page.getByText(texts.SIGN_IN_WITH_GOOGLE!).click()
    await page.getByText('Ada Fernsby').click()
    await page.getByRole('link', { name: texts.NOTIFICATIONS! }).click()
    await expect(notifications).toBeVisible()
    await page.reload()
    await expect(notifications).toBeVisible()
    await expectLanguage(page, 'de')
  },
)

for (const [tag, language] of [
  ['nb-NO', 'no'],
  ['in-ID', 'id'],
  ['zh-Hans-CN', 'zh-CN'],
  ['zh-Hant-TW', 'zh-TW'],
  ['pt-BR', 'pt'],
] as const) {
  journey(`a phone set to ${tag} shows texts and times in its language`, async ({ page, backend }) => {
    const phone = {
      ...phoneOf(backend, 'ada'),
      permissions: { geolocation: 'granted' },
      language: tag,
    } as const
    await openOnPhone(page, 'ios', phone, '/activity-center')
    await expect(page.getByRole('heading', { name: readTexts(language).MY_MEETUPS! })).toBeVisible()
    await expect(page.getByText(/\d:\d\d|\d\.\d\d/).first()).toBeVisible()
    await expect(page.getByText(/\d [AP]M\b/)).toHaveCount(0)
    await expectLanguage(page, language)
  })
}

journey('a date wheel has names in the app’s language', async ({ page }) => {
  const texts = readTexts('de')
  await page.goto('/?language=de')
  await button(page, new RegExp(`^${texts.BIRTHDAY}`)).click()
  await expect(page.getByRole('slider', { name: texts.SELECT_A_YEAR! })).toBeVisible()
})

/** Screens, each with a text that shows when it has loaded. */
const SCREENS = {
  '/activity-center': 'MY_MEETUPS',
  '/map?lat=51.4752&lng=0.0035&z=14&mapObjId=mrl-route-12800-8515-1': 'ROUTE_INFO',
  '/clubs/harbour-hunters/feed': 'UPCOMING',
  '/clubs?clubId=harbour-hunters': 'CHANNELS',
  '/messages/channel/ada-bruno': 'ADD_PHOTO',
  '/user/settings': 'LOG_OUT',
  '/public/404': 'OOPS_THIS_PAGE_ISNT_AVAILABLE',
}

/** In these languages, words are long, tall, or written without spaces. */
for (const language of ['de', 'hi', 'ja', 'pl', 'th']) {
  journey(`the texts in "${language}" fit on a small phone`, async ({ page, signIn }) => {
    const texts = mapValues(readTexts(language), (text) => setBreaks(text, language))
    const expectRoom = async () => {
      await page.waitForLoadState('networkidle')
      await expect.poll(() => findCutTexts(page), page.url()).toEqual([])
    }
    await page.setViewportSize({ width: 320, height: 568 })
    await page.goto(`/?language=${language}`)
    await expect(page.getByRole('dialog', { name: texts.WHEN_IS_YOUR_BIRTHDAY! })).toBeVisible()
    await expectRoom()

    await signIn('ada')
    for (const [path, key] of Object.entries(SCREENS)) {
      await page.goto(path)
      const name = texts[key]!
      await expect(page.getByText(name).or(page.getByRole('button', { name })).first()).toBeVisible()
      await expectRoom()
    }
    await page.goto('/clubs/harbour-hunters/feed')
    await button(page, 'Harbour walk').click()
    await expect(page.getByRole('dialog').getByText(texts.GROUP!, { exact: true })).toBeVisible()
    await expectRoom()
    await page.goto('/clubs/riverside-raiders/feed')
    await button(page, texts.CREATE_MEETUP!).last().click()
    await button(page, texts.IN_1_HOUR!).click()
    await expect(page.getByText(texts.LOCATION_OPTIONAL!)).toBeVisible()
    await expectRoom()
  })
}
