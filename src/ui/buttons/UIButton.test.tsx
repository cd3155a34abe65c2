import { act, render, screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import { TestIds } from '../test-ids'
import { UIButton } from './UIButton'

it('keeps the look of the shell when its own classes change', async () => {
  const draw = (className: string) => (
    <UIButton color="light" className={className} dataTestId={TestIds.AddGroupButton}>
      Add
    </UIButton>
  )
  const { rerender } = render(draw('narrow low'))
  const button = screen.getByText('Add')
  await act(async () => {})
  expect([...button.classList]).toEqual(expect.arrayContaining(['narrow', 'low', 'ion-color-light']))

  rerender(draw('wide'))
  expect([...button.classList]).toEqual(expect.arrayContaining(['wide', 'ion-color-light']))
  expect([...button.classList]).not.toContain('narrow')
  expect(button.getAttribute('data-test-id')).toBe('CreateNewGroupButtonId')
})
