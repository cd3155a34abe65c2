import { screen } from '@testing-library/react'
import { useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { MemoryRouter } from 'react-router'
import { expect, it } from 'vitest'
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
