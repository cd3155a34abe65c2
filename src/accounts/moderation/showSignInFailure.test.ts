import { expect, it } from 'vitest'
import { HttpError } from '@/core/http/HttpError'
import { showSignInFailure } from './showSignInFailure'

const refusedWith = (data: unknown) =>
  new HttpError('https://quillmar.example/auth/google/callback', { status: 403, headers: {}, data })

const GENERAL = ['showGeneralAuthErrorDialog']
const END_S = 1_900_000_000

it.each<[string, unknown, unknown[]?]>([
  ['a ban', 'banned:SPAM, OTHER;hasappealed:false', ['showPermanentBanDialog', ['SPAM', 'OTHER'], true]],
  [
    'a ban after an appeal',
    'Banned: spam , Hateful_Content ,unknown;hasAppealed:true',
    ['showPermanentBanDialog', ['SPAM', 'HATEFUL_CONTENT'], false],
  ],
  ['a ban in plain words', 'This account is banned.', ['showPermanentBanDialog', [], true]],
  ['a ban before a suspension', 'suspended:1;banned:other', ['showPermanentBanDialog', ['OTHER'], true]],
  [
    'a suspension',
    `suspended:${END_S};reasons:spam;hasappealed:false`,
    ['showSuspensionDialog', END_S * 1000, ['SPAM'], true],
  ],
  [
    'a suspension after an appeal, told twice',
    `suspended:1;suspended:${END_S}:0;reasons:BULLYING_AND_HARASSMENT;hasappealed:true`,
    ['showSuspensionDialog', END_S * 1000, ['BULLYING_AND_HARASSMENT'], false],
  ],
  ['a suspension with an unreadable end', 'suspended:soon', ['showSuspensionDialog', 0, [], true]],
  ['a suspension without an end', 'Suspended', ['showSuspensionDialog', 0, [], true]],
  ['a place without the app', 'Access is currently limited.', ['showGeneralAuthErrorDialog', true]],
  ['other words', 'Try again', GENERAL],
  ['no words', '', GENERAL],
  ['something that is not text', { message: 'banned' }, GENERAL],
  ['nothing', null, GENERAL],
])('a refusal that tells of %s is shown as such', (_, body, shown) => {
  expect(show(refusedWith(body))).toEqual([shown])
})

it.each([
  ['the person has cancelled on Android', new Error('The user Canceled.'), []],
  ['the person has cancelled on iOS', { errorMessage: 'Authorization Error 1001.' }, []],
  ['the provider has failed', { errorMessage: 'The sign-in failed.' }, [GENERAL]],
  ['the network has failed', new TypeError('Failed to fetch'), [GENERAL]],
  ['nobody knows why', undefined, [GENERAL]],
])('when %s, the right notice is shown, if any', (_, failure, shown) => {
  expect(show(failure)).toEqual(shown)
})

function show(failure: unknown): unknown[] {
  const shown: unknown[] = []
  const note =
    (name: string) =>
    (...details: unknown[]) =>
      void shown.push([name, ...details])
  showSignInFailure(failure, {
    showPermanentBanDialog: note('showPermanentBanDialog'),
    showSuspensionDialog: note('showSuspensionDialog'),
    showGeneralAuthErrorDialog: note('showGeneralAuthErrorDialog'),
  })
  return shown
}
