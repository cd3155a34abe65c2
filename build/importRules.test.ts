import { expect, it } from 'vitest'
import { checkImports } from './importRules.ts'

it.each([
  [
    'down the ranks',
    { 'shell/App.tsx': ['chat/ChatPage.tsx'], 'chat/ChatPage.tsx': ['ui/text/UIText.tsx'] },
    0,
  ],
  ['up the ranks', { 'core/http/httpClient.ts': ['ui/text/UIText.tsx'] }, 1],
  ['of the shell', { 'embed/EmbedRoot.tsx': ['shell/App.tsx'] }, 1],
  ['between embed and public-web', { 'embed/EmbedRoot.tsx': ['public-web/ClubPage.tsx'] }, 1],
  ['of another feature’s rules', { 'clubs/ClubPage.tsx': ['meetups/canCheckIn.ts'] }, 0],
  ['of another feature’s screen', { 'clubs/ClubPage.tsx': ['meetups/MeetupCard.tsx'] }, 1],
  ['in a circle', { 'core/a.ts': ['core/b.ts'], 'core/b.ts': ['core/c.ts'], 'core/c.ts': ['core/a.ts'] }, 1],
])('judges imports %s', (_, imports, faults) => {
  expect(checkImports(new Map(Object.entries(imports)))).toHaveLength(faults)
})
