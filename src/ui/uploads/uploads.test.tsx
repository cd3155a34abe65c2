import { renderHook } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { ToastContext, type Toasts } from '../toasts/ToastContext'
import { FileValidationResult } from './FileValidationResult'
import { useUploadPreparation } from './useUploadPreparation'
import { validateUploadFile } from './validateUploadFile'

beforeEach(() => void vi.spyOn(console, 'error').mockImplementation(() => {}))

it.each([
  ['image/jpeg', 15_000_000, 'VALID'],
  ['image/gif', 15_000_001, 'INVALID_FILE_SIZE_TOO_LARGE'],
  ['image/heic', 15_000_001, 'INVALID_FILE_TYPE'],
  ['image/JPEG', 1, 'INVALID_FILE_TYPE'],
  ['', 1, 'INVALID_FILE_TYPE'],
])('finds a file of type "%s" with %i bytes %s', (type, size, expected) => {
  expect(FileValidationResult[validateUploadFile({ type, size })]).toBe(expected)
})

it('accepts an ordinary picture unchanged, and says why another one is refused', async () => {
  // The DOM of the tests can't decode pictures.
  HTMLImageElement.prototype.decode = async () => {}
  const showErrorToast = vi.fn()
  const { prepareUpload } = renderHook(useUploadPreparation, {
    wrapper: ({ children }) => (
      <ToastContext value={{ showErrorToast } as Partial<Toasts> as Toasts}>{children}</ToastContext>
    ),
  }).result.current

  const photo = new File(['BM photo'], 'photo.bmp', { type: 'image/bmp' })
  expect(await prepareUpload(photo)).toMatchObject({ name: 'photo.bmp', type: 'image/bmp', size: 8 })
  const fromUrl = await prepareUpload(`data:image/gif;base64,${btoa('GIF89a\xff')}`, 'club-photo')
  expect(fromUrl).toMatchObject({ name: 'club-photo', type: 'image/gif', size: 7 })
  const jpeg = Buffer.from('\xff\xd8\xff\xfe\0\x06HOME\xff\xd9', 'latin1')
  const misnamed = await prepareUpload(new File([jpeg], 'photo.gif', { type: 'image/gif' }))
  expect(await misnamed!.text()).not.toContain('HOME')
  expect(showErrorToast).not.toHaveBeenCalled()

  expect(await prepareUpload('data:text/plain;base64,SGk=')).toBeNull()
  expect(
    await prepareUpload(new File(['GIF8', new Uint8Array(15_000_000)], 'a.gif', { type: 'image/gif' })),
  ).toBeNull()
  expect(showErrorToast.mock.calls).toEqual([
    ['File type not supported. Please try a different one.'],
    ['File size is too large. Max file size is 15MB. Please try a different one.'],
  ])
})
