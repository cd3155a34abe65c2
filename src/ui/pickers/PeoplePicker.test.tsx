import { act, fireEvent, render, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { typeText } from '../../../testing/typeText'
import { TestListIds } from '../test-ids'
import { ToastContext } from '../toasts/ToastContext'
import { PeoplePicker } from './PeoplePicker'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const USERS = ['Ada', 'Bruno', 'Cleo', 'Dilan', 'Emma'].map((name, index) => ({
  id: name,
  displayName: name,
  username: `player${index}`,
}))

const getRows = () =>
  [...document.querySelectorAll(`[data-test-list-id=${TestListIds.UserDetailsId}]`)].map(
    ({ textContent }) => textContent,
  )

/** Renders the picker, and does what each step says: taps a name, types `"text"`, or removes the chip of `-name`. */
async function follow(steps: string) {
  const onUsersUpdated = vi.fn()
  const showErrorToast = vi.fn()
  render(
    <ToastContext value={{ showErrorToast } as never}>
      <PeoplePicker
        users={USERS}
        hiddenUserIds={['Emma']}
        disabledUserIds={['Dilan']}
        maximumSelectionAmount={2}
        onUsersUpdated={onUsersUpdated}
      />
    </ToastContext>,
  )
  for (const step of steps.split(' ').filter(Boolean)) {
    if (step.startsWith('"')) typeText(step.slice(1, -1))
    else if (step === 'Backspace') fireEvent.keyDown(document.querySelector('ion-input')!, { key: step })
    else if (step.startsWith('-'))
      fireEvent.click(screen.getByRole('button', { name: `Remove, ${step.slice(1)}` }))
    else if (step === 'wait') await act(() => vi.advanceTimersByTimeAsync(200))
    else fireEvent.click(screen.getByText(step, { selector: '[role=checkbox] *' }))
  }
  return {
    listed: getRows().join(' '),
    chosen: screen.queryAllByRole('button', { name: /^Remove/ }).map(({ textContent }) => textContent),
    told: onUsersUpdated.mock.lastCall?.[0] ?? [],
    notice: screen
      .getAllByRole('status')
      .map(({ textContent }) => textContent)
      .join(''),
    refusals: showErrorToast.mock.calls.flat(),
  }
}

const EVERYBODY = 'Ada Bruno Cleo Dilan'

it.each([
  ['nobody at first', '', EVERYBODY, '', ''],
  ['in the order in which they are chosen', 'Cleo Ada', EVERYBODY, 'Cleo Ada', '2 selected'],
  ['a chip takes somebody back', 'Cleo Ada -Cleo', EVERYBODY, 'Ada', '1 selected'],
  ['so does Backspace in the empty field', 'Cleo Ada Backspace', EVERYBODY, 'Cleo', '1 selected'],
  ['nobody who is disabled can be changed', 'Dilan', EVERYBODY, '', ''],
  ['the list stays until the search begins', '"brU"', EVERYBODY, '', ''],
  ['a search finds names', '"brU" wait', 'Bruno@player1', '', ''],
  ['and usernames', '"R2" wait', 'Cleo@player2', '', ''],
  ['also as the list shows them', '"@player2" wait', 'Cleo@player2', '', ''],
  ['but nobody who is hidden', '"emma" wait', '', '', 'No one found'],
  ['a result is chosen, and everybody shows again', '"bru" wait Bruno', EVERYBODY, 'Bruno', '1 selected'],
])('%s', async (_, steps, listed, chosen, notice) => {
  const shown = await follow(steps)
  const names = chosen.split(' ').filter(Boolean)
  expect(shown).toEqual({ listed, chosen: names, told: names, notice, refusals: [] })
})

it('accepts no more people than allowed, until one is removed', async () => {
  const { told, refusals } = await follow('Ada Bruno Cleo Ada Cleo')
  expect(told).toEqual(['Bruno', 'Cleo'])
  expect(refusals).toEqual(['Maximum members reached for this group'])
})

it('tells people with the same name apart by their usernames', () => {
  const users = [...USERS, { id: 'copy', displayName: 'Bruno', username: 'bruno_' }]
  render(<PeoplePicker users={users} onUsersUpdated={() => {}} />)
  expect(getRows()).toEqual(['Ada', 'Bruno@player1', 'Cleo', 'Dilan', 'Emma', 'Bruno@bruno_'])
})
