import { act, fireEvent, render, screen } from '@testing-library/react'
import { useState } from 'react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import type { PostVisibility } from './PostVisibility'
import { PostVisibilityChip } from './PostVisibilityChip'
import { PostVisibilityDrawer } from './PostVisibilityDrawer'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

function Form({ closeDrawer }: { closeDrawer: () => void }) {
  const [visibility, setVisibility] = useState<PostVisibility>('EVERYONE')
  return (
    <>
      <PostVisibilityChip visibility={visibility} onClick={() => {}} />
      <PostVisibilityDrawer
        isOpen
        visibility={visibility}
        setVisibility={setVisibility}
        closeDrawer={closeDrawer}
      />
    </>
  )
}

function open() {
  const closeDrawer = vi.fn()
  render(<Form closeDrawer={closeDrawer} />)
  return closeDrawer
}

const pass = (ms: number) => act(() => vi.advanceTimersByTime(ms))
const choose = (name: string) => fireEvent.click(screen.getByRole('button', { name }))
const getChosen = () => screen.getByRole('button', { pressed: true }).textContent

it('shows the choice at once, and closes a moment after the last one', () => {
  const closeDrawer = open()
  expect(getChosen()).toBe('Everyone')
  choose('Friends')
  pass(300)
  choose('Only me')
  expect(getChosen()).toBe('Only me')
  expect(screen.getByLabelText('Who can see your post? Only me')).toBeTruthy()
  pass(499)
  expect(closeDrawer).not.toHaveBeenCalled()
  pass(1)
  expect(closeDrawer).toHaveBeenCalledOnce()
})

it('closes once when somebody closes it after a choice', () => {
  const closeDrawer = open()
  choose('Friends')
  fireEvent.keyDown(document.activeElement!, { key: 'Escape' })
  expect(closeDrawer).toHaveBeenCalledOnce()
  pass(1000)
  expect(closeDrawer).toHaveBeenCalledOnce()
})
