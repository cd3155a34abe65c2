import { expect, it } from 'vitest'
import { EXTERNAL_LINKS } from './externalLinks'
import { GAMES, getGameName, getPlayableGameCodes, isPlayableGameCode } from './games'
import { MRL_LOGO_IMAGE, QUILLMAR_LOGO_IMAGE } from './logoImages'
import { parseViolationReasons, VIOLATION_REASON_TRANSLATION_KEYS } from './violations'

it.each([
  ['mrl', 'Morletta'],
  ['KEB', 'Tumbrikka'],
  ['SAMPLE', ''],
  [undefined, ''],
])('names the game %s "%s"', (code, name) => {
  expect(getGameName(code)).toBe(name)
})

it('uses one entry for two codes of the same game', () => {
  expect(GAMES.KEB).toBe(GAMES.TUMBRIK)
  expect(GAMES.ORVSOCIAL).toBe(GAMES.QUILLMAR)
  expect(Object.keys(GAMES).filter((code) => GAMES[code]?.supportsRegionalChat)).toEqual(['LMR'])
})

it('knows which games groups can be created for', () => {
  expect(getPlayableGameCodes()).toEqual(['MRL', 'TUMBRIK', 'GRIMH'])
  expect(['GRIMH', 'grimh', 'KEB'].filter(isPlayableGameCode)).toEqual(['GRIMH'])
})

it.each([
  [undefined, 'en'],
  ['pt', 'pt'],
  ['zh-TW', 'zh-hant'],
])('explains offer codes in "%s"', (language, code) => {
  expect(EXTERNAL_LINKS.getRedeemOfferCodesUrl(language)).toContain(`/hc/${code}/6-morletta/`)
})

it('reads a list of violated policies, and leaves out unknown ones', () => {
  expect(parseViolationReasons(' bullying_and_harassment , rudeness')).toEqual(['BULLYING_AND_HARASSMENT'])
  expect(VIOLATION_REASON_TRANSLATION_KEYS.SPAM).toEqual({ translationKeyShort: 'SPAM' })
  expect(VIOLATION_REASON_TRANSLATION_KEYS.HATEFUL_CONTENT?.translationKeyLong).toBe('HATEFUL_CONTENT_LONG')
})

it('ships the logos as files with a tiny preview', () => {
  for (const logo of [QUILLMAR_LOGO_IMAGE, MRL_LOGO_IMAGE]) {
    expect(logo.src).toMatch(/\.svg/)
    expect(logo.blurDataURL).toMatch(/^data:image\/png;base64,.{100,400}$/)
  }
})
