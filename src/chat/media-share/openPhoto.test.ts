import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { installSimulatedGame } from '../../../backend/simulated/game/installSimulatedGame'

beforeEach(() => void vi.resetModules())
afterEach(() => window.simulatedGame?.remove())

it.each([
  ['a game’s photo', true, '?shareFilePath=%252Fphotos%252Fa.png', '', true],
  ['a path with a lone percent sign', true, '?shareFilePath=100%25', '', false],
  ['no path', true, '', '', false],
  ['a path that a link names outside a game', false, '?shareFilePath=%252Fphotos%252Fa.png', '', false],
  ['a shared picture', false, '', 'data:image/png;base64,QQ==', true],
  ['a shared text', false, '', 'data:text/plain;base64,QQ==', false, 'INVALID_FILE_TYPE'],
  ['a shared file that can’t be read', false, '', 'data:image/png,%', false, 'INVALID_FILE_TYPE'],
])('%s', async (_what, isInGame, search, image, canUpload, refusal?: string) => {
  vi.spyOn(console, 'error').mockReturnValue()
  if (isInGame) installSimulatedGame(window, 'LMR')
  const { setSharedImage } = await import('@/core/device/sharedImage')
  const { FileValidationResult } = await import('@/ui/uploads/FileValidationResult')
  const { openPhoto } = await import('./openPhoto')
  setSharedImage(image)
  const photo = openPhoto({} as never, search)
  expect(photo.upload !== undefined).toBe(canUpload)
  expect(photo.refusal && FileValidationResult[photo.refusal]).toBe(refusal)
})
