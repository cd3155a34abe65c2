import { screen, waitFor, within } from '@testing-library/react'
import { delay } from 'es-toolkit'
import { graphql } from 'react-relay'
import { beforeEach, expect, it, vi } from 'vitest'
import type { GroupDMSettingsTest_Query } from '@/__generated__/GroupDMSettingsTest_Query.graphql'
import { GraphQLErrorCode } from '@/core/graphql/GraphQLErrorCode'
import { QueryView } from '@/core/graphql/QueryView'
import { ConnectedToGateway } from '@/core/realtime/ConnectedToGateway.testing'
import { lastPerson } from '@/core/session/lastPerson'
import { ToastProvider } from '@/ui/toasts/ToastProvider'
import { sendMutation } from '../../../backend/graphql/sendMutation'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { tap } from '../../../testing/tap'
import { typeText } from '../../../testing/typeText'
import { untilSubscribed } from '../../../testing/untilSubscribed'
import { createMarkdownMessage } from '../core/message/chatMessageBuilders'
import { UnsentMessageStore } from '../core/sending/UnsentMessageStore'
import { ConversationListener } from '../list/ConversationListener'
import GroupDMSettings from './GroupDMSettings'

const SORRY = 'Sorry, something went wrong. Please try again.'
const leave = vi.fn()

beforeEach(() => {
  leave.mockClear()
  vi.spyOn(console, 'error').mockReturnValue()
  // The DOM of the tests can't decode pictures.
  HTMLImageElement.prototype.decode = async () => {}
})

/** Opens the settings of a group of Ada, Cleo and Farid. */
async function open(backend = startBackend()) {
  const group = backend.data.chat.channels.find(({ id }) => id === 'lake-crew')!
  const { user } = renderWithBackend(
    <ToastProvider>
      <ConnectedToGateway>
        <ConversationListener />
        <QueryView<GroupDMSettingsTest_Query>
          query={graphql`
            query GroupDMSettingsTest_Query {
              channel(id: "lake-crew") {
                ...GroupDMSettings_channel
              }
            }
          `}
          variables={{}}
        >
          {({ channel }) =>
            channel && (
              <GroupDMSettings
                channel={channel}
                close={() => {}}
                jumpToMessage={() => {}}
                updateAndRouteToDMList={leave}
              />
            )
          }
        </QueryView>
      </ConnectedToGateway>
    </ToastProvider>,
    backend,
  )
  const choosePhoto = async (name: string, type: string) => {
    await tap('Upload photo')
    const chooser = await waitFor(() => document.querySelector<HTMLInputElement>('input[type="file"]')!)
    await user.upload(chooser, new File(['GIF8'], name, { type }))
  }
  return { backend, group, user, choosePhoto }
}

const getSave = () => screen.findByRole<HTMLButtonElement>('button', { name: 'Save' })
const untilPaneCloses = () => waitFor(() => expect(screen.queryByText('Edit Group')).toBeNull())
const getNameField = () => document.querySelector('ion-input')!

it('changes the name and the photo independently', async () => {
  const { backend, group, choosePhoto } = await open()
  const { photoId } = group
  await tap('Edit')
  expect((await getSave()).disabled).toBe(true)
  typeText('Lake people')
  await tap('Save')
  await untilPaneCloses()
  expect(group).toMatchObject({ name: 'Lake people', photoId })
  await screen.findByText('Lake people')

  await tap('Edit')
  await tap('Remove')
  await tap('Save')
  await untilPaneCloses()
  expect(group).toMatchObject({ name: 'Lake people', photoId: null })

  await tap('Edit')
  // It can also stay without one.
  expect((await getSave()).disabled).toBe(false)
  await choosePhoto('lake.png', 'image/png')
  await screen.findByRole('button', { name: 'Remove' })
  await tap('Save')
  await untilPaneCloses()
  expect(group.photoId).toBeTruthy()
  expect(backend.control.getReceived('UpdateDMChannelMutation').at(-1)!.variables.input).toMatchObject({
    newName: 'Lake people',
    updatePhoto: true,
  })
})

it('does not undo a new name that somebody else has given the group while the form has heard nothing', async () => {
  const { group } = await open()
  await tap('Edit')
  await tap('Remove')
  // Nor does it when somebody has typed and undone that.
  for (const name of ['Lake', group.name!]) typeText(name)
  group.name = 'Lake team'
  await tap('Save')
  await untilPaneCloses()
  expect(group).toMatchObject({ name: 'Lake team', photoId: null })
})

it('keeps what was saved last, even if an earlier photo takes longer to upload', async () => {
  const { backend, group, choosePhoto } = await open()
  await tap('Edit')
  await choosePhoto('wrong.png', 'image/png')
  await waitFor(async () => expect((await getSave()).disabled).toBe(false))
  const release = backend.control.hold('UpdateDMChannelMutation')
  await tap('Save')
  await waitFor(() => expect(backend.control.getReceived('UpdateDMChannelMutation')).toHaveLength(1))
  await tap('Close')
  await untilPaneCloses()

  await tap('Edit')
  await tap('Remove')
  typeText('Lake people')
  await tap('Save')
  await delay(100)
  release()
  await untilPaneCloses()
  await waitFor(() => expect(group).toMatchObject({ name: 'Lake people', photoId: null }))
})

it('keeps the photo when another one cannot be used', async () => {
  const { choosePhoto } = await open()
  await tap('Edit')
  await choosePhoto('lake.heic', 'image/heic')
  await screen.findByText('File type not supported. Please try a different one.')
  await screen.findByRole('button', { name: 'Remove' })
  expect((await getSave()).disabled).toBe(true)
})

const { INAPPROPRIATE_CONTENT, INAPPROPRIATE_CONTENT_NAME, INAPPROPRIATE_PHOTO, INVALID_GROUP_NAME } =
  GraphQLErrorCode

it.each([
  [INVALID_GROUP_NAME, /between 3-30 characters/],
  [INAPPROPRIATE_CONTENT, /^We've detected content/],
  [INAPPROPRIATE_CONTENT_NAME, /^We've detected content/],
  [INAPPROPRIATE_PHOTO, /^We've detected content/],
  [999, SORRY],
])('says why a change was refused (%i), and loses nothing', async (code, text) => {
  const { backend, group } = await open()
  await untilSubscribed(backend)
  await tap('Edit')
  typeText('Lake people')
  backend.control.answer('UpdateDMChannelMutation', { errors: [{ message: 'No', extensions: { code } }] })
  await tap('Save')
  await screen.findByText(text)
  expect(group.name).toBe('Lake crew')

  const rename = { channelId: group.id, newName: 'Lake team', updatePhoto: false }
  await sendMutation(backend, 'cleo', 'updateDMChannel', rename)
  await screen.findByText('Lake team')
  expect(getNameField().value).toBe('Lake people')
  await tap('Save')
  await untilPaneCloses()
  expect(group.name).toBe('Lake people')
})

it('shows people at once when they are added, and says when there is no room', async () => {
  const { backend, group, user } = await open()
  group.name = ''
  await tap('Add People')
  const pane = within(await screen.findByRole('dialog', { name: 'Add People' }))
  await user.click(await pane.findByText('Bruno Okafor'))
  backend.control.answer('AddDMChannelMemberMutation', {
    errors: [{ message: 'No', extensions: { code: GraphQLErrorCode.MAX_DM_USERS } }],
  })
  await user.click(pane.getByText('Add'))
  await screen.findByText('Maximum members reached for this group')
  await user.click(pane.getByText('Add'))
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  expect(group.memberIds).toContain('bruno')
  // Without a name, it is called by its members.
  await screen.findByText('cleo, farid + 1')
})

it('stays when the backend refuses to let the person go, and says so', async () => {
  const { backend, group } = await open()
  lastPerson.remember('ada')
  UnsentMessageStore.keep('lake-crew', createMarkdownMessage('Bye', { id: 'ada', username: 'ada' }, {}))
  backend.control.answer('LeaveGroupDMChannelMutation', { status: 500 })
  await tap('Leave Conversation')
  await tap('Confirm')
  await screen.findByText(SORRY)
  expect(leave).not.toHaveBeenCalled()
  expect(UnsentMessageStore.find('lake-crew', 'ada')).toHaveLength(1)

  // The push gateway reports it before the answer comes.
  await untilSubscribed(backend)
  backend.control.answer('LeaveGroupDMChannelMutation', { isDone: true, after: 200 })
  await tap('Confirm')
  await waitFor(() => expect(leave).toHaveBeenCalledOnce())
  expect(group.memberIds).not.toContain('ada')
  // Otherwise, it would go out once others have added her again.
  expect(UnsentMessageStore.find('lake-crew', 'ada')).toEqual([])
})
