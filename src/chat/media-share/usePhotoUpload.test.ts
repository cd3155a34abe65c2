import { renderHook, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { usePhotoUpload } from './usePhotoUpload'

const PHOTO = { photoId: 'windmill', fileName: '', fileType: 'image/png', size: 1, quillmarFileUrl: '' }

it('a photo that could not be uploaded without a network is uploaded once when the network is back', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const upload = vi.fn().mockRejectedValueOnce(new Error('No network')).mockResolvedValue(PHOTO)
  const { result } = renderHook(() => usePhotoUpload(upload))
  await waitFor(() => expect(result.current.hasFailed).toBe(true))
  window.dispatchEvent(new Event('online'))
  await waitFor(() => expect(result.current.uploaded).toBe(PHOTO))
  window.dispatchEvent(new Event('online'))
  expect(upload).toHaveBeenCalledTimes(2)
})
