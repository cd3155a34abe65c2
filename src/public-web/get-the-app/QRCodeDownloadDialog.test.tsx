import { render, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import QRCodeDownloadDialog from './QRCodeDownloadDialog'

const APP = 'https://quillmar.example/link?deep_link_sub1=a'
const IOS = 'https://ios.example/'
const ANDROID = 'https://android.example/'

it.each([
  ['at a desk, where a phone scans the code', IOS, ANDROID, false, [IOS, ANDROID]],
  ['on a wide phone, where the code is a link', IOS, ANDROID, true, [APP, IOS, ANDROID]],
  ['where one store has no address', '', ANDROID, false, [ANDROID]],
  ['without any store', '', '', true, [APP]],
])('shows the way to the app %s', async (_, ios, android, isTouched, links) => {
  vi.stubEnv('QUILLMAR_APP_IOS_APP_STORE_URL', ios)
  vi.stubEnv('QUILLMAR_APP_ANDROID_PLAY_STORE_URL', android)
  vi.spyOn(navigator, 'maxTouchPoints', 'get').mockReturnValue(isTouched ? 5 : 0)
  render(<QRCodeDownloadDialog isOpen close={() => {}} onDidDismiss={() => {}} appLink={APP} />)
  await screen.findByAltText('QR code that opens the app')
  expect(screen.queryAllByRole<HTMLAnchorElement>('link').map(({ href }) => href)).toEqual(links)
})
