import { screen } from '@testing-library/react'
import { useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { MemoryRouter } from 'react-router'
import { type Environment, ROOT_ID } from 'relay-runtime'
import { expect, it } from 'vitest'
import { QuillmarPageProvider } from '@/core/navigation/page/QuillmarPageProvider'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { CreateDMChannelMutation } from '../conversation/CreateDMChannelMutation'
import MessagesPageMainContent from '../page/MessagesPageMainContent'
import { DmRecipients } from '../share/DmRecipients'

function WriteToLena() {
  const environment = useRelayEnvironment()
  const write = () => CreateDMChannelMutation.commit(environment, { currentUserId: 'ada', userIds: ['lena'] })
  return (
    <button type="button" onClick={write}>
      Write
    </button>
  )
}

function Lists() {
  const [isSharing, setIsSharing] = useState(false)
  return (
    <>
      <WriteToLena />
      <button type="button" onClick={() => setIsSharing(true)}>
        Share
      </button>
      <section aria-label="Messages">
        <MessagesPageMainContent />
      </section>
      <section aria-label="Recipients">
        {isSharing && (
          <DmRecipients
            isSearching={false}
            setIsSearching={() => {}}
            isItemSelected={() => false}
            onRecipientsSelected={() => {}}
          />
        )}
      </section>
    </>
  )
}

it('a new conversation comes first wherever people choose one', async () => {
  const { user } = renderWithBackend(
    <MemoryRouter>
      <Lists />
    </MemoryRouter>,
  )
  await screen.findByText('Sunday walkers')
  for (const _ of ['once', 'twice']) await user.click(screen.getByText('Write'))
  await screen.findByText('@lena')
  await user.click(screen.getByText('Share'))
  await expect.poll(() => screen.queryAllByText('@lena')).toHaveLength(2)
  for (const name of ['Messages', 'Recipients']) {
    expect(screen.getByRole('region', { name }).textContent).toMatch(/^Lena/)
  }
})

let environment: Environment
function Store() {
  environment = useRelayEnvironment()
  return null
}

it('people who come back to their messages see what has arrived, even if no push has reported it', async () => {
  const countAll = () => environment.getStore().getSource().get(ROOT_ID)!.unreadDirectMessagesCount as number
  const draw = (isInFront: boolean) => (
    <MemoryRouter>
      <Store />
      <QuillmarPageProvider isActivePage={isInFront} pageId="messages">
        <MessagesPageMainContent />
      </QuillmarPageProvider>
    </MemoryRouter>
  )
  const { backend, rerender } = renderWithBackend(draw(true))
  await screen.findByText('Sunday walkers')
  const before = countAll()
  rerender(draw(false))
  backend.control.say('cleo', 'lake-crew', 'Hello', 7)
  rerender(draw(true))
  await screen.findByText('7')
  // The tab's mark depends on this.
  expect(countAll()).toBe(before + 7)
})
