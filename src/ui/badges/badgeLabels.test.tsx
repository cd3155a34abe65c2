import { fireEvent, render, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { CommunityBadgeLabel } from './CommunityBadgeLabel'
import { GrimhAmbassadorBadgeLabel } from './GrimhAmbassadorBadgeLabel'
import { HostedByToggleOption } from './HostedByToggleOption'
import { PlayMorletChip } from './PlayMorletChip'

const NAME = 'Hosted with love'

it.each([
  ['an ambassador', CommunityBadgeLabel, {}, 'They bring players together', '/community-ambassador-program'],
  [
    'a leader',
    CommunityBadgeLabel,
    { alias: 'COMMUNITY_LEADER' },
    'They help a community grow',
    '//community.',
  ],
  ['a hunter', GrimhAmbassadorBadgeLabel, {}, 'They lead the hunt', '/news/communityambassador'],
  ['organized play', PlayMorletChip, {}, 'Organized play for everyone', '/play-morlet/about'],
] as const)('the label of %s explains itself if allowed to', async (_, Label, props, title, address) => {
  const { rerender } = render(<Label {...props} text={NAME} />)
  expect(screen.getByText(NAME)).toBeTruthy()
  expect(screen.queryByRole('button')).toBeNull()

  rerender(<Label {...props} text={NAME} canOpenInfoDialog />)
  fireEvent.click(screen.getByRole('button', { name: NAME }))
  expect(screen.getByRole('dialog', { name: title })).toBeTruthy()
  expect(screen.getByRole('link', { name: 'Read more here' }).getAttribute('href')).toContain(address)
  fireEvent.click(screen.getByRole('button', { name: 'Close' }))
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
})

it('marks a group as part of a programme', () => {
  const onToggleChange = vi.fn()
  render(
    <HostedByToggleOption
      attachedAlias="PLAY_MORLET"
      entityType="group"
      isEditable
      isChecked={false}
      onToggleChange={onToggleChange}
    />,
  )
  expect(screen.getByText('Marks the group as organized play.')).toBeTruthy()
  fireEvent(
    document.querySelector('ion-toggle')!,
    new CustomEvent('ionChange', { detail: { checked: true } }),
  )
  expect(onToggleChange).toHaveBeenCalledWith(true)
})
