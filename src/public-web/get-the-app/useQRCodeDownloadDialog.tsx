import { lazyPart } from '@/core/loading/lazyPart'
import { useDialog } from '@/ui/dialogs/useDialog'

const QRCodeDownloadDialog = lazyPart(() => import('./QRCodeDownloadDialog'))

/**
 * Offers the phone app to somebody who has to go on there. `appLink` leads to the app, and there to what they are looking
 * at. The dialog's code comes when it first opens.
 */
export function useQRCodeDownloadDialog(appLink: string) {
  const { open, dialog } = useDialog((_, controls) => (
    <QRCodeDownloadDialog {...controls} appLink={appLink} />
  ))
  return { openQRCodeDownloadDialog: open, qrCodeDownloadDialog: dialog }
}
