import { act, fireEvent, screen } from '@testing-library/react'
import { useState } from 'react'
import { expect, it, vi } from 'vitest'
import { ConnectedToGateway } from '@/core/realtime/ConnectedToGateway.testing'
import { ToastProvider } from '@/ui/toasts/ToastProvider'
import { BlockedUserContext } from '@/users/blocked/BlockedUserContext'
import { sendMutation } from '../../../backend/graphql/sendMutation'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { typeText } from '../../../testing/typeText'
import { untilSubscribed } from '../../../testing/untilSubscribed'
import { ConversationListener } from '../list/ConversationListener'
import { DmRecipients } from './DmRecipients'

const QUERY = 'searchDmsByName_Query'
const FIRST = ['Bruno Okafor', 'Odds and ends', 'Long march']

function Recipients() {
  const [isSearching, setIsSearching] = useState(false)
  const [chosenId, setChosenId] = useState<string>()
  return (
    <DmRecipients
      isSearching={isSearching}
      setIsSearching={setIsSearching}
      isItemSelected={({ id }) => id === chosenId}
      onRecipientsSelected={([chosen]) => setChosenId(chosen?.channelId)}
    />
  )
}

const getNote = () => screen.getByRole('status').textContent
const findRows = (state = '') =>
  [...document.querySelectorAll(`button[role="checkbox"]${state}`)].map(({ textContent }) => textContent)
const getRows = () => findRows()
const getChosen = () => findRows('[aria-checked="true"]')
const expectFirst = (...names: string[]) => expect.poll(() => getRows().slice(0, names.length)).toEqual(names)

/** Friends come first if they have loaded by then. */
const beginSearch = () =>
  expect
    .poll(() => {
      act(() => screen.queryByText('Cancel')?.click())
      act(() => void fireEvent(document.querySelector('ion-input')!, new CustomEvent('ionFocus')))
      return getRows()[0]
    })
    .toBe('Greta Novak')

it('finds conversations while somebody types, and shows the others until then', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { backend, user } = renderWithBackend(<Recipients />)
  const isSent = (times: number) => expect.poll(() => backend.control.getReceived(QUERY)).toHaveLength(times)
  await screen.findByText('Sunday walkers')
  await beginSearch()
  await expectFirst('Greta Novak', 'Ivo Petrov', ...FIRST)

  const release = backend.control.hold(QUERY)
  typeText('nobody at all')
  await isSent(1)
  screen.getByText('Sunday walkers')
  expect(getNote()).toBe('')
  release()
  await expect.poll(getNote).toBe('No results found')

  backend.control.answer(QUERY, { status: 503 })
  typeText('o')
  await expect.poll(getNote).toMatch(/^Sorry/)
  expect(getRows()).toEqual([])
  typeText('walkers')
  await screen.findByText('Sunday walkers')
  expect(getNote()).toBe('')
  typeText('nobody')
  await expect.poll(getNote).toBe('No results found')
  await user.click(screen.getByRole('button', { name: 'Cancel' }))
  await expectFirst(...FIRST)
})

it.each([
  ['first', [0, 1]],
  ['last', [1, 0]],
])(
  'shows only the hits for the whole text, even if the search for its first letter fails %s',
  async (_, order) => {
    vi.spyOn(console, 'error').mockReturnValue()
    const { backend } = renderWithBackend(<Recipients />)
    await expectFirst(...FIRST)
    await beginSearch()
    await expectFirst('Greta Novak')
    const all = getRows()

    const answers = [backend.control.hold(QUERY, { status: 503 }), backend.control.hold(QUERY)]
    const seen = new Set<string>()
    const observer = new MutationObserver(() => seen.add(getRows().join() + getNote()))
    observer.observe(document.body, { childList: true, subtree: true, characterData: true })
    for (const [index, text] of ['a', 'an'].entries()) {
      typeText(text)
      await expect.poll(() => backend.control.getReceived(QUERY)).toHaveLength(index + 1)
    }
    for (const index of order) {
      answers[index]!()
      await new Promise((resolve) => setTimeout(resolve, 100))
    }
    await expectFirst('Odds and ends')
    observer.disconnect()
    for (const name of getRows()) expect(name).toMatch(/an/i)
    expect([...seen].filter((rows) => rows !== all.join())).toEqual([getRows().join()])
  },
)

it('keeps people and groups in their places, and chosen, while somebody is choosing', async () => {
  const { backend, user } = renderWithBackend(
    <ConnectedToGateway>
      <ConversationListener />
      <Recipients />
    </ConnectedToGateway>,
  )
  await expectFirst(...FIRST)
  await untilSubscribed(backend)
  await user.click(screen.getByText('Sunday walkers'))
  const all = getRows()
  backend.control.say('cleo', 'lake-crew', 'Hello')
  backend.control.say('bruno', 'sunday-walkers', 'Hello')
  await new Promise((resolve) => setTimeout(resolve, 1000))
  expect(getRows()).toEqual(all)
  expect(getChosen()).toEqual(['Sunday walkers'])

  // A friend writes for the first time.
  await beginSearch()
  await expectFirst('Greta Novak', 'Ivo Petrov', 'Sunday walkers', 'Lake crew')
  await user.click(screen.getByText('Greta Novak'))
  const withFriends = getRows()
  await sendMutation(backend, 'greta', 'createDMChannel', { name: '', userIds: ['ada'] })
  await expect.poll(() => backend.control.getReceived('refreshConversation_Query')).toHaveLength(1)
  await new Promise((resolve) => setTimeout(resolve, 200))
  expect(getRows()).toEqual(withFriends)
  expect(getChosen()).toEqual(['Greta Novak'])
  await user.click(screen.getByRole('button', { name: 'Cancel' }))
  await expectFirst('Greta Novak', 'Sunday walkers', 'Lake crew')
})

it('people can’t share with somebody they have blocked, but can with a group that includes them', async () => {
  const blocked = { isUserBlocked: (id: string) => id === 'bruno', hasUserBlockedMe: () => false }
  const { user } = renderWithBackend(
    <ToastProvider>
      <BlockedUserContext value={blocked}>
        <Recipients />
      </BlockedUserContext>
    </ToastProvider>,
  )
  await user.click(await screen.findByText('Sunday walkers'))
  await user.click(screen.getByText('Bruno Okafor'))
  expect((await screen.findByRole('alert')).textContent).toBe('You can’t message someone you’ve blocked.')
  expect(getChosen()).toEqual(['Sunday walkers'])
})
