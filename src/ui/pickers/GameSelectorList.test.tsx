import { render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { expect, it, vi } from 'vitest'
import { GameCode } from '@/core/tables/GameCode'
import { GameSelectorList } from './GameSelectorList'

it('offers each game that it knows, by its code', async () => {
  const onSelectGame = vi.fn()
  const codes = [GameCode.TUMBRIK, GameCode.SAMPLE, GameCode.KEB]
  render(<GameSelectorList selectableGameShortCodes={codes} onSelectGame={onSelectGame} />)
  for (const row of screen.getAllByRole('button', { name: /Tumbrikka/ })) await userEvent.click(row)
  expect(onSelectGame.mock.calls).toEqual([[GameCode.TUMBRIK], [GameCode.KEB]])
})
