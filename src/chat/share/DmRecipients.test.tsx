import { act, fireEvent, screen } from '@testing-library/react'
import { useState } from 'react'
import { expect, it, vi } from 'vitest'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { DmRecipients } from './DmRecipients'

const QUERY = 'searchDmsByName_Query'

function Recipients() {
  const [isSearching, setIsSearching] = useState(false)
  return (
    <DmRecipients
      isSearching={isSearching}
      setIsSearching={setIsSearching}
      isItemSelected={() => false}
      onRecipientsSelected={() => {}}
    />
  )
}

it('finds conversations while somebody types, and shows the others until then', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { backend, user } = renderWithBackend(<Recipients />)
  const type = (value: string) => {
    const field = document.querySelector('ion-input')!
    act(() => {
      fireEvent(field, new CustomEvent('ionFocus'))
      fireEvent(field, new CustomEvent('ionInput', { detail: { value } }))
    })
  }
  const isSent = (times: number) => expect.poll(() => backend.control.getReceived(QUERY)).toHaveLength(times)
  const getNote = () => screen.getByRole('status').textContent
  await screen.findByText('Sunday walkers')

  const release = backend.control.hold(QUERY)
  type('nobody at all')
  await isSent(1)
  screen.getByText('Sunday walkers')
  expect(getNote()).toBe('')
  release()
  await expect.poll(getNote).toBe('No results found')

  backend.control.answer(QUERY, { status: 503 })
  type('walk')
  await expect.poll(getNote).toMatch(/^Sorry/)
  type('walkers')
  await screen.findByText('Sunday walkers')
  expect(getNote()).toBe('')
  type('nobody')
  await expect.poll(getNote).toBe('No results found')
  await user.click(screen.getByRole('button', { name: 'Cancel' }))
  screen.getByText('Sunday walkers')
})
