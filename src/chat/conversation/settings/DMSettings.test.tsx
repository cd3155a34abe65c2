import { screen, waitFor } from '@testing-library/react'
import { graphql } from 'react-relay'
import { expect, it, vi } from 'vitest'
import type { DMSettingsTest_Query } from '@/__generated__/DMSettingsTest_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { lastPerson } from '@/core/session/lastPerson'
import { ToastProvider } from '@/ui/toasts/ToastProvider'
import { sendMutation } from '../../../../backend/graphql/sendMutation'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { startBackend } from '../../../../testing/startBackend'
import { tap } from '../../../../testing/tap'
import DMSettings from './DMSettings'

const leave = vi.fn()

/** The settings of Ada's conversation with Bruno, beside the list of all her conversations. */
async function open(backend = startBackend()) {
  const view = renderWithBackend(
    <ToastProvider>
      <QueryView<DMSettingsTest_Query>
        query={graphql`
          query DMSettingsTest_Query($first: Int!, $after: String) {
            channel(id: "ada-bruno") {
              ...DMSettings_channel
            }
            me {
              dmChannelsConnection(first: $first, after: $after)
                @connection(key: "DmConnectionLoader_dmChannelsConnection") {
                edges {
                  node {
                    id
                  }
                }
              }
            }
          }
        `}
        variables={{ first: 50 }}
      >
        {({ channel, me }) => (
          <>
            <output aria-label="Conversations">
              {me!.dmChannelsConnection!.edges.map(({ node }) => node.id).join(' ')}
            </output>
            <DMSettings
              channel={channel!}
              close={() => {}}
              jumpToMessage={() => {}}
              updateAndRouteToDMList={leave}
            />
          </>
        )}
      </QueryView>
    </ToastProvider>,
    backend,
  )
  return view
}

it('mutes the conversation, and turns the switch back and says so when that was not saved', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { backend, user } = await open()
  await tap('Mute Conversation')
  const turn = async () =>
    user.click(await screen.findByText('Mute Bruno Okafor', { selector: 'ion-toggle *' }))
  const isOn = () => document.querySelector('ion-toggle')!.checked

  await turn()
  await waitFor(() => expect(backend.data.chat.byPerson.get('ada').mutedChannelIds).toEqual(['ada-bruno']))
  expect(isOn()).toBe(true)

  backend.control.answer('UpdateUserTextChannelSettingMutation', { status: 500, times: 2 })
  await turn()
  expect(isOn()).toBe(false)
  await screen.findByText('Sorry, something went wrong. Please try again.')
  expect(isOn()).toBe(true)
})

it('archives the conversation, but keeps it when that is refused', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { backend } = await open()
  backend.control.answer('HideDMChannelMutation', { status: 500 })
  await tap('Archive Conversation')
  await tap('Confirm')
  await screen.findByText('Sorry, something went wrong. Please try again.')
  expect(leave).not.toHaveBeenCalled()
  expect(screen.getByRole('status', { name: 'Conversations' }).textContent).toContain('ada-bruno')

  await waitFor(() => expect(screen.queryByRole('button', { name: 'Confirm' })).toBeNull())
  await tap('Archive Conversation')
  await tap('Confirm')
  await waitFor(() => expect(leave).toHaveBeenCalledOnce())
  expect(screen.getByRole('status', { name: 'Conversations' }).textContent).not.toContain('ada-bruno')
})

it.each([
  ['', {}],
  [', even if only the answer is lost', { isDone: true, status: 504 }],
])('ends the live location of somebody who archives the conversation%s', async (_, answer) => {
  vi.spyOn(console, 'error').mockReturnValue()
  lastPerson.remember('ada')
  const { backend } = await open()
  backend.control.answer('HideDMChannelMutation', answer)
  const input = { channelId: 'ada-bruno', location: '[-0.12, 51.5]' }
  await sendMutation(backend, 'ada', 'createDmLocationSharingSession', input)
  await tap('Archive Conversation')
  await tap('Confirm')
  await waitFor(() =>
    expect(backend.data.locationSharing.at(-1)).toMatchObject({ userId: 'ada', isStopped: true }),
  )
})

it('offers nothing about somebody whose account is gone', async () => {
  const backend = startBackend()
  backend.data.chat.channels.find(({ id }) => id === 'ada-bruno')!.memberIds = ['ada']
  await open(backend)
  await screen.findByRole('button', { name: 'Mute Conversation' })
  const rows = screen.getAllByRole('group').flatMap((group) => [...group.querySelectorAll('[role=button]')])
  expect(rows.map(({ textContent }) => textContent)).toEqual(['Mute Conversation', 'Archive Conversation'])
})
