import { screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'

/**
 * Waits for the one button with this name that people can tap. Other steps, and pages below this one, may have such
 * buttons too, but those are inert.
 */
export const findButton = (name: string | RegExp): Promise<HTMLButtonElement> =>
  waitFor(() => {
    const buttons = screen
      .getAllByRole<HTMLButtonElement>('button', { name })
      .filter((button) => !button.closest('[inert]'))
    if (buttons.length !== 1)
      throw new Error(`People can tap ${buttons.length} buttons with the name ${name}`)
    return buttons[0]!
  })

export const tap = async (name: string | RegExp): Promise<void> => userEvent.click(await findButton(name))
