import { render, screen, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { useState } from 'react'
import { expect, it } from 'vitest'
import { CommentsPermissionSelector } from './CommentsPermissionSelector'

function Field() {
  const [permission, setPermission] = useState('ALL_INVITED')
  return (
    <CommentsPermissionSelector
      selectedCommentsPermission={permission}
      selectCommentsPermissionOption={setPermission}
    />
  )
}

it('shows the choice in the field at once, and leaves the drawer open', async () => {
  render(<Field />)
  const field = screen.getByRole('button', { name: 'Meetup Comments, Any attendee' })
  await userEvent.click(field)
  const drawer = within(await screen.findByRole('dialog', { name: 'Who can comment on this meetup?' }))
  const [, ...rows] = drawer.getAllByRole('button').map((row) => row.textContent)
  expect(rows).toEqual(['Organizers only', 'Any attendee', 'No one'])
  await userEvent.click(drawer.getByText('No one'))
  expect(field.textContent).toBe('Comments disabled')
  expect(drawer.getByRole('button', { pressed: true }).textContent).toBe('No one')
})
