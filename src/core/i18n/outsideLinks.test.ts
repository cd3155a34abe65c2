import { expect, it } from 'vitest'
import { LocaleStore } from '../storage/LocaleStore'
import { EXTERNAL_LINKS } from '../tables/externalLinks'
import {
  getCommunitySiteUrl,
  getGrhCommunityAmbassadorNewsUrl,
  getMrlCommunityAmbassadorPostUrl,
  getMrlWebStoreUrl,
  localizeHelpCenterPath,
  withHelpCenterLanguage,
} from './outsideLinks'

it.each([
  // device language, legal page, ambassador post, store, Grimhollow's news
  ['en', '?hl=en', '/en/post/', '/?lang=en-US', '/news/'],
  ['pt', '?hl=pt_BR', '/pt_br/post/', '/?lang=pt-BR', '/news/'],
  ['ru', '?hl=ru', '/en/post/', '/?lang=ru-RU', '/news/'],
  ['ja', '?hl=ja', '/ja/post/', '/?lang=ja-JP', '/ja/news/'],
  ['zh-TW', '?hl=zh_Hant', '/zh_hant/post/', '/?lang=zh-TW', '/zh/news/'],
  ['zh-CN', '?hl=en', '/en/post/', '/?lang=en-US', '/news/'],
  ['vi', '', '/en/post/', '', '/news/'],
  ['constructor', '', '/en/post/', '', '/news/'],
])('leads a device set to "%s" to pages in its language', (language, legal, post, store, news) => {
  LocaleStore.setDeviceLanguageCode(language)
  const path = (url: string) => url.replace(/^https:\/\/[^/]+/, '')
  expect(path(withHelpCenterLanguage(EXTERNAL_LINKS.TERMS_OF_SERVICE_URL))).toBe(`/terms${legal}`)
  expect(path(getMrlCommunityAmbassadorPostUrl())).toBe(`${post}community-ambassador-program-relaunch/`)
  expect(path(getMrlWebStoreUrl())).toBe(store)
  expect(path(getGrhCommunityAmbassadorNewsUrl())).toBe(`${news}communityambassador`)
})

it.each([
  ['de', '/?lang=de-DE&utm=a'],
  ['vi', '/?utm=a'],
])('adds a campaign to the store’s address for "%s"', (language, path) => {
  LocaleStore.setDeviceLanguageCode(language)
  expect(getMrlWebStoreUrl('utm=a')).toMatch(new RegExp(`example${path.replace('?', '\\?')}$`))
})

it('has a separate community site for Portuguese', () => {
  LocaleStore.setDeviceLanguageCode('pt')
  expect(getCommunitySiteUrl()).toBe(EXTERNAL_LINKS.COMMUNITY_SITE_PT_URL)
  LocaleStore.setDeviceLanguageCode('es')
  expect(getCommunitySiteUrl()).toBe(EXTERNAL_LINKS.COMMUNITY_SITE_URL)
})

it.each([
  ['zh-TW', '/hc/zh-hant/34-quillmar'],
  ['hi', '/hc/hi/34-quillmar'],
  ['pt-BR', '/hc/pt/34-quillmar'],
  ['vi', '/hc/en/34-quillmar'],
])('opens the help center for texts in "%s"', (language, path) => {
  expect(localizeHelpCenterPath(EXTERNAL_LINKS.HELP_CENTER_URL, language)).toMatch(new RegExp(`${path}$`))
})
