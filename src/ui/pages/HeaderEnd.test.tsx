import { render, screen, within } from '@testing-library/react'
import { expect, it } from 'vitest'
import { UIDialog } from '../dialogs/UIDialog'
import { HeaderEnd } from './HeaderEnd'
import { UIPane } from './UIPane'

const end = <HeaderEnd>Save</HeaderEnd>

it('is shown in the header above for as long as the content is there', () => {
  const { rerender } = render(<UIPane title="Meetup">Loading</UIPane>)
  const header = screen.getByRole('banner')
  rerender(<UIPane title="Meetup">{end}</UIPane>)
  expect(within(header).getByText('Save')).toBeTruthy()
  rerender(<UIPane title="Meetup">Loading</UIPane>)
  expect(header.textContent).toBe('Meetup')
})

it.each([
  ['in the header of the inner pane', () => <UIPane title="Place">{end}</UIPane>, 'PlaceSave'],
  ['in the content of an inner pane without a header', () => <UIPane>{end}</UIPane>, undefined],
  ['in a dialog over the page', () => <UIDialog isOpen>{end}</UIDialog>, undefined],
])('is shown %s', (_, renderContent, header) => {
  render(<UIPane title="Meetup">{renderContent()}</UIPane>)
  expect(screen.getByText(/Save/).closest('header')?.textContent).toBe(header)
})
