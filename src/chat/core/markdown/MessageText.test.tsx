import { render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { MemoryRouter } from 'react-router'
import { expect, it, vi } from 'vitest'
import { ExternalLinkConfirmationContext } from '@/ui/links/ExternalLinkConfirmationContext'
import { ReportContext } from '@/ui/people/ReportContext'
import { UserProfileDialogContext } from '@/ui/people/UserProfileDialogContext'
import { Address, getAddress } from '../../../../testing/Address'
import { ChatContext } from '../ChatContext'
import { EVERYONE_MENTION } from '../message/EVERYONE_MENTION'
import { MessageText } from './MessageText'

const METADATA = {
  mentions: [{ id: '42', username: 'kim' }, { id: '43', username: 'lou' }, EVERYONE_MENTION],
  hashtags: [
    { id: 'c9', name: 'raids', channelId: 'c9', clubId: 'k1' },
    { id: 'c8', name: 'gone' },
  ],
}
const CHAT = { channelId: 'c1', reportContext: ReportContext.CLUB_CHAT }

const viewUser = vi.fn()
const onClickUrl = vi.fn()

const draw = (markdown: string, place = '/', clubId?: string) =>
  render(
    <MemoryRouter initialEntries={[place]}>
      <UserProfileDialogContext value={{ viewUser }}>
        <ExternalLinkConfirmationContext value={{ onClickUrl }}>
          <ChatContext value={{ ...CHAT, clubId }}>
            <MessageText markdown={markdown} {...METADATA} />
          </ChatContext>
        </ExternalLinkConfirmationContext>
      </UserProfileDialogContext>
      <Address />
    </MemoryRouter>,
  ).container.firstElementChild!

it.each([
  ['hi <@!42>, see <#c9>', 'hi @kim, see #raids'],
  ['<@!@everyone>!', '@everyone!'],
  ['<@!7> <@!42>', '<@!7> <@!42>'],
  ['<@!42> <@!7> <@!43>', '@kim <@!7> <@!43>'],
  ['`<@!42>` <@!42>', '<@!42> @kim'],
  ['**<@!42>**', '@kim'],
  ['# one', '# one'],
  ['- one\n1. two', '- one\n1. two'],
  ['[here](https://a.org)', '[here](https://a.org)'],
  ['[1]: https://a.org', '[1]: https://a.org'],
  ['**a** _b_ ~~c~~ `d`', 'a b c d'],
  ['10~12 or 3~5', '10~12 or 3~5'],
  ['![x](https://a.org/x.png)', 'https://a.org/x.png'],
  ['> quoted', 'quoted'],
  ['a\n\n\nb', 'a\n\n\nb'],
  ['*a*\n\n\nb', 'a\n\n\nb'],
  ['*a*  \nb', 'a\nb'],
  ['<b>a</b> <img src=x onerror=alert(1)>', '<b>a</b> <img src=x onerror=alert(1)>'],
  ['a\n```js\nx = 1\n\ny\n```\nb', 'a\nx = 1\n\nyb'],
  ['', ''],
])('%j shows %j', (markdown, text) => expect(draw(markdown).textContent).toBe(text))

it.each([
  ['https://a.org/b_c?d=1&e=*2, ok', 'https://a.org/b_c?d=1&e=*2'],
  ['see www.a.org.', 'http://www.a.org'],
  ['<https://a.org>', 'https://a.org'],
  ['“https://a.org/b”', 'https://a.org/b'],
  ['(https://a.org/b)を見て', 'https://a.org/b'],
  ['www.a.orgへ', 'http://www.a.org'],
  ['https://müller.de/straße🎉', 'https://müller.de/straße'],
  ['https://日本語.jp', 'https://日本語.jp'],
  ['<javascript://a%0aalert(1)>', undefined],
  ['<data:text/html,x>', undefined],
  ['me@a.org', undefined],
  // Long, but quick to parse.
  [`${'Hello, you two: it’s on (again)! '.repeat(130)} https://a.org`, 'https://a.org'],
  [
    `${'- At **noon** by the old pier. Bring `potions` and a friend or two.\n'.repeat(59)}https://a.org`,
    'https://a.org',
  ],
  [`https://a.org/${'.'.repeat(501)}a`, undefined],
  [`https://a.org ${'a\r'.repeat(501)}`, undefined],
  [`https://a.org ${'\\`` '.repeat(21)}`, undefined],
  [`https://a.org ![${'-@'.repeat(2001)}`, undefined],
  [`https://a.org ${'_www.'.repeat(100)}`, undefined],
  ['https://a.org '.repeat(101), undefined],
])('%j leads to %j, after a confirmation', async (markdown, address) => {
  const link = draw(markdown).querySelector('a')
  expect(link?.getAttribute('href')).toBe(address)
  if (!link) return
  await userEvent.click(link)
  expect(onClickUrl).toHaveBeenLastCalledWith(address)
})

it('opens the profile of a person whom it mentions, but nothing for everyone', async () => {
  draw('<@!42> <@!@everyone>')
  await userEvent.click(screen.getByText('@everyone'))
  await userEvent.click(screen.getByRole('button', { name: '@kim' }))
  expect(viewUser).toHaveBeenCalledExactlyOnceWith('42', 'club-chat')
})

it.each([
  ['/messages', '/clubs/k1/c9'],
  ['/clubs/k1/c9?messageId=7', '/clubs/k1/c9?messageId=7'],
])('at %s, a tap on a channel leads to %s', async (from, to) => {
  draw('<#c9> <#c8>', from)
  await userEvent.click(screen.getByText('#gone'))
  await userEvent.click(screen.getByRole('button', { name: '#raids' }))
  expect(getAddress()).toBe(to)
})

it('leads from a group only to its own channels, since those of another group look the same', () => {
  draw('<#c9>', '/', 'k2')
  expect(screen.queryByRole('button')).toBeNull()
  draw('<#c9>', '/', 'k1')
  expect(screen.getByRole('button', { name: '#raids' })).toBeTruthy()
})

it.each([
  ['At **eight** by the mill', 'At eight by the mill'],
  ['At the mill', 'At the mill'],
])('shows an edit of a text that the browser had translated: %j', (edited, text) => {
  const { container, rerender } = render(<MessageText markdown="At **nine** by the lake" />)
  const texts = document.createTreeWalker(container, NodeFilter.SHOW_TEXT)
  for (const node of [texts.nextNode(), texts.nextNode(), texts.nextNode()] as Text[]) {
    const translated = document.createElement('font')
    translated.textContent = node.data.toUpperCase()
    node.replaceWith(translated)
    texts.currentNode = translated.firstChild!
  }
  expect(container.textContent).toBe('AT NINE BY THE LAKE')
  rerender(<MessageText markdown={edited} />)
  expect(container.textContent).toBe(text)
})
