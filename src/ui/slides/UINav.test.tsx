import { act, fireEvent, render, screen, waitFor } from '@testing-library/react'
import { useState } from 'react'
import { expect, it, vi } from 'vitest'
import { simulateIonBackEvent } from '@/core/navigation/back/simulateIonBackEvent'
import { UIDialog } from '../dialogs/UIDialog'
import { UINav } from './UINav'
import { type UINavContextValue, useUINav } from './UINavContext'
import { UINavOutlet } from './UINavOutlet'
import { UINavSlide } from './UINavSlide'
import { UINavSlides } from './UINavSlides'

let nav: UINavContextValue
function Page() {
  nav = useUINav()
  return <button type="button">Page</button>
}

const told = vi.fn()

const Pages = ({ ids = 'ABC' }: { ids?: string }) => (
  <UINav enableHardwareBack hardwareBackPriority={101} onSlideChange={(id) => told('top', id)}>
    <UINavSlides>
      {Array.from(ids, (id) => (
        <UINavSlide key={id} slideId={id} onOpen={() => told('open', id)} onHidden={() => told('hidden', id)}>
          {({ activeSlide }) => <p>{`${id} under ${activeSlide}`}</p>}
        </UINavSlide>
      ))}
    </UINavSlides>
    <UINavOutlet>{() => <Page />}</UINavOutlet>
  </UINav>
)

function Dialog() {
  const [isOpen, setIsOpen] = useState(true)
  return (
    <UIDialog isOpen={isOpen} close={() => setIsOpen(false)}>
      <Pages />
    </UIDialog>
  )
}

const open = (ids: string) => act(() => Array.from(ids).forEach((id) => void nav.showSlide(id)))
const getTexts = () => screen.queryAllByText(/under/).map((slide) => slide.textContent)
const getNews = () => told.mock.calls.map((call) => call.join(' ')).filter((news) => !news.startsWith('top'))

it('calls back for each slide that has opened or closed, even when one replaces another', async () => {
  render(<Pages />)
  open('A')
  await waitFor(() => expect(getNews()).toEqual(['open A']))
  act(() => {
    nav.hideSlide('A')
    nav.showSlide('B')
  })
  await waitFor(() => expect(getNews().toSorted()).toEqual(['hidden A', 'open A', 'open B']))
  await waitFor(() => expect(getTexts()).toEqual(['B under B']))

  open('X')
  act(() => nav.hideSlides(['B']))
  await waitFor(() => expect(getTexts()).toEqual([]))
  expect(getNews().at(-1)).toBe('hidden B')
})

it('closes a slide that is no longer in the list', async () => {
  const { rerender } = render(<Pages />)
  open('AC')
  rerender(<Pages ids="AB" />)
  expect(getTexts()).toEqual(['A under A'])
  expect(told).toHaveBeenLastCalledWith('top', 'A')
})

it('makes only the top slide reachable, and returns the focus afterwards', async () => {
  render(<Pages />)
  const button = screen.getByText('Page')
  button.focus()
  open('AB')
  expect(
    ['Page', 'A under B', 'B under B'].map((text) => screen.getByText(text).closest('[inert]') !== null),
  ).toEqual([true, true, false])
  expect(document.activeElement?.textContent).toBe('B under B')
  act(() => nav.hideSlides(['A', 'B']))
  expect(document.activeElement).toBe(button)
})

it('in a dialog, back presses and Escape close its slides one by one, then the dialog', async () => {
  render(<Dialog />)
  open('AB')
  act(() => void simulateIonBackEvent())
  await waitFor(() => expect(getTexts()).toEqual(['A under A']))
  fireEvent.keyDown(document.body, { key: 'Escape' })
  await waitFor(() => expect(getTexts()).toEqual([]))
  expect(screen.getByText('Page')).toBeTruthy()
  fireEvent.keyDown(document.body, { key: 'Escape' })
  await waitFor(() => expect(screen.queryByText('Page')).toBeNull())
})
