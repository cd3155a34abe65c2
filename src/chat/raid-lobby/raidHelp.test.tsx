import { screen, waitFor, within } from '@testing-library/react'
import { useState } from 'react'
import { beforeEach, expect, it, vi } from 'vitest'
import { InteractionHistoryKey } from '@/accounts/interactions/InteractionHistoryKey'
import { UserInteractionContext, useUserInteraction } from '@/accounts/interactions/UserInteractionContext'
import { type Analytics, AnalyticsContext } from '@/core/analytics/AnalyticsContext'
import { EmbeddablePlugins } from '@/core/device/EmbeddablePlugins'
import { ToastContext, useToast } from '@/ui/toasts/ToastContext'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import HostInstructionDialog from './HostInstructionDialog'
import MatchmakingHelpDialog from './MatchmakingHelpDialog'
import { OtherMembers } from './OtherMembers.testing'

const GYM = 'mrl-gym-12800-8516-1'
const SORRY = 'Sorry, something went wrong. Please try again.'

const trackClientTeamUpAction = vi.fn(async () => {})
const showFeedbackToast = vi.fn()
const markInteraction = vi.fn(async () => {})

beforeEach(() => vi.clearAllMocks())

function startRaid(host: string) {
  const backend = startBackend()
  const joiners = ['ada', 'bruno', 'greta', 'cleo'].filter((id) => id !== host)
  backend.control.formRaidLobby({ gym: GYM, host, joiners })
  return backend
}

function Instructions({ deepLinkUrl }: { deepLinkUrl: string }) {
  const [isOpen, setIsOpen] = useState(true)
  return (
    <AnalyticsContext value={{ trackClientTeamUpAction } as Partial<Analytics> as Analytics}>
      <ToastContext value={{ ...useToast(), showFeedbackToast }}>
        <UserInteractionContext value={{ ...useUserInteraction(), markInteraction }}>
          <button type="button" onClick={() => setIsOpen(true)}>
            How?
          </button>
          <OtherMembers>
            {(members) => (
              <HostInstructionDialog
                isOpen={isOpen}
                close={() => setIsOpen(false)}
                members={members}
                deepLinkUrl={deepLinkUrl}
                dropId={GYM}
              />
            )}
          </OtherMembers>
        </UserInteractionContext>
      </ToastContext>
    </AnalyticsContext>
  )
}

/** Ada hosts a raid. Greta has no account in Morletta. */
function showInstructions(deepLinkUrl = `https://morletta.example/gyms/${GYM}`) {
  const backend = startRaid('ada')
  backend.data.gameProfiles.get('greta').gameProfiles = []
  return renderWithBackend(<Instructions deepLinkUrl={deepLinkUrl} />, backend)
}

const findButton = (name: string) => screen.findByRole('button', { name })

it('a host copies the trainers’ names, sees how to invite them, and goes to the gym', async () => {
  const copy = vi.spyOn(EmbeddablePlugins.Clipboard, 'write').mockResolvedValue()
  const { user } = showInstructions()
  await user.click(await findButton('Copy Trainer Names'))
  expect(copy).toHaveBeenCalledExactlyOnceWith({ string: 'bruno,cleo' })
  expect(showFeedbackToast.mock.calls).toEqual([['Copied!', 'none']])

  await user.click(await findButton('Next'))
  expect(screen.getByText('Step 2')).toBeTruthy()
  await user.click(await findButton('Next'))
  await user.click(screen.getByRole('checkbox', { name: "Don't show again" }))

  // It opens again where it was closed.
  await user.keyboard('{Escape}')
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  await user.click(await findButton('How?'))
  const ready = await screen.findByRole('link', { name: 'I’m ready' })
  expect(ready).toMatchObject({ href: `https://morletta.example/gyms/${GYM}`, target: '_blank' })
  ready.addEventListener('click', (event) => event.preventDefault())
  await user.click(ready)
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  expect(markInteraction).toHaveBeenCalledWith(
    InteractionHistoryKey.DONT_SHOW_TEAM_UP_HOST_INSTRUCTION_DIALOG,
  )

  const seePage = (currentStep: number) => ['TeamUpV2HostTutorial', { dropId: GYM, currentStep }]
  const userIds = ['bruno', 'greta', 'cleo']
  expect(trackClientTeamUpAction.mock.calls).toEqual([
    seePage(0),
    ['TeamUpV2HostCopyTrainerNames', { dropId: GYM, userIds, source: 'host-tutorial' }],
    ...[1, 2, 3, 3].map(seePage),
  ])
})

it('goes on when the names can’t be copied, and closes where no address leads to the gym', async () => {
  vi.spyOn(EmbeddablePlugins.Clipboard, 'write').mockRejectedValue(new Error('Not allowed'))
  document.execCommand = () => false
  const { user } = showInstructions('')
  await user.click(await findButton('Copy Trainer Names'))
  expect(await screen.findByText('Step 1')).toBeTruthy()
  expect(showFeedbackToast.mock.calls).toEqual([[SORRY, 'none']])
  await user.click(await findButton('Next'))
  await user.click(await findButton('Next'))
  await user.click(await findButton('I’m ready'))
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  expect(markInteraction).not.toHaveBeenCalled()
})

it('joiners can read who will invite them, and under which name in the game, even after a failure', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const backend = startRaid('bruno')
  backend.control.changePerson('bruno', { displayName: '' })
  backend.data.gameProfiles.get('bruno').gameProfiles[0]!.codename = 'BrunoTheBold'
  backend.control.answer('RaidLobbyChatFragment_HostDisplayName_Query', { status: 500 })
  const close = vi.fn()
  const { user } = renderWithBackend(
    <MatchmakingHelpDialog isOpen close={close} onDidDismiss={() => {}} />,
    backend,
  )
  const dialog = within(await screen.findByRole('dialog', { name: 'How to join the raid' }))
  await user.click(await dialog.findByRole('button', { name: 'Reload' }))
  expect(await dialog.findAllByRole('listitem')).toHaveLength(4)
  expect(dialog.getByText('bruno (BrunoTheBold) will invite you to the raid in Morletta.')).toBeTruthy()
  expect(dialog.getByText('Tap the invitation from BrunoTheBold.')).toBeTruthy()
  await user.click(dialog.getByRole('button', { name: 'Close' }))
  expect(close).toHaveBeenCalledOnce()
})
