import { UIButton } from '@/ui/buttons/UIButton'
import { Samples } from '@/ui/gallery/Samples'
import { AppStoreBadge } from './AppStoreBadge'
import { GooglePlayBadge } from './GooglePlayBadge'
import { useQRCodeDownloadDialog } from './useQRCodeDownloadDialog'

export default function GetTheAppGallery() {
  const { openQRCodeDownloadDialog, qrCodeDownloadDialog } = useQRCodeDownloadDialog('https://example.com')
  return (
    <Samples name="The way to the phone app">
      <UIButton onClick={() => openQRCodeDownloadDialog()}>With a code</UIButton>
      {qrCodeDownloadDialog}
      <AppStoreBadge />
      <GooglePlayBadge />
    </Samples>
  )
}
