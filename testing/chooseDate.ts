import { screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { expect } from 'vitest'

/** Chooses a day such as "1990-05-04" on the wheel behind a date field. */
export async function chooseDate(label: string, day: string): Promise<void> {
  // The field's accessible name also contains the chosen date.
  const field = await screen.findByRole('button', { name: (name) => name.startsWith(label) })
  await userEvent.click(field)
  const done = await screen.findByText('Done')
  document.querySelector('ion-datetime')!.value = day
  await userEvent.click(done)
  await waitFor(() => expect(done.isConnected).toBe(false))
}
