import { fireEvent, render, screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import { UIClickable } from '../menus/UIClickable'
import { UserAvatar, type UserAvatarProps } from './UserAvatar'
import { UserProfileDialogContext } from './UserProfileDialogContext'

const heard: string[] = []

function draw(avatar: UserAvatarProps) {
  heard.length = 0
  const viewUser = (id: string, context?: string) => heard.push(`profile of ${id} from ${context}`)
  return render(
    <UserProfileDialogContext value={{ viewUser }}>
      <UIClickable aria-label="Row" onClick={() => heard.push('row')}>
        <UserAvatar {...avatar} />
      </UIClickable>
    </UserProfileDialogContext>,
  ).container
}

it('opens the profile on a tap and on Enter, and leaves the row around it alone', () => {
  draw({ name: 'Ada', userId: '7', reportContext: 'club-members', onClick: () => heard.push('own') })
  const avatar = screen.getByRole('button', { name: 'Ada' })
  expect(avatar.style.width, 'a tap beside the picture was for the avatar').toBe('24px')
  expect(fireEvent.click(avatar), 'a link around it was followed').toBe(false)
  fireEvent.keyDown(avatar, { key: 'Enter' })
  expect(heard).toEqual(['own', 'profile of 7 from club-members', 'own', 'profile of 7 from club-members'])
})

it('is a part of the row while it has no profile to open', () => {
  draw({ name: 'Ada' })
  expect(screen.queryByRole('button', { name: 'Ada' })).toBeNull()
  fireEvent.click(screen.getByText('A'))
  expect(heard).toEqual(['row'])
})

it.each([
  [{ size: 56, attachedAlias: 'COMMUNITY_LEADER' }, '20'],
  [{ size: 48, attachedAlias: 'MRL_COMMUNITY_AMBASSADOR' }, '16'],
  [{ size: 48, attachedAlias: 'GRIMH_COMMUNITY_AMBASSADOR' }, '16'],
  [{ size: 56, attachedAlias: 'PLAY_MORLET' }, undefined],
  [{ size: 56, attachedAlias: 'COMMUNITY_LEADER', avatarStyle: 'square' }, undefined],
] as const)('%j has a badge of %s px', (avatar, width) => {
  const badge = draw({ ...avatar, name: 'Ada' }).querySelector('svg, img')
  expect(badge?.getAttribute('width')).toBe(width)
})
