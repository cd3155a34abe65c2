import { screen } from '@testing-library/react'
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

it('a new conversation comes first wherever people choose one', async () => {
  const { user } = renderWithBackend(
    <MemoryRouter>
      <WriteToLena />
      <section aria-label="Messages">
        <MessagesPageMainContent />
      </section>
      <section aria-label="Share">
        <DmRecipients
          isSearching={false}
          setIsSearching={() => {}}
          isItemSelected={() => false}
          onRecipientsSelected={() => {}}
        />
      </section>
    </MemoryRouter>,
  )
  await expect.poll(() => screen.queryAllByText('Sunday walkers')).toHaveLength(2)
  for (const _ of ['once', 'twice']) await user.click(screen.getByText('Write'))
  await expect.poll(() => screen.queryAllByText('@lena')).toHaveLength(2)
  for (const name of ['Messages', 'Share']) {
    expect(screen.getByRole('region', { name }).textContent).toMatch(/^(Cancel)?Lena/)
  }
})
