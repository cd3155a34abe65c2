import { lazyPart } from '@/core/loading/lazyPart'
import { useDialog } from '@/ui/dialogs/useDialog'

const QRCodeDownloadDialog = lazyPart(() => import('./QRCodeDownloadDialog'))

/**
 * Offers the phone app to people who have to continue there. `appLink` leads to what they are looking at in the app.
 * The dialog's code loads when it first opens.
 */
export function useQRCodeDownloadDialog(appLink: string) {
  const { open, dialog } = useDialog((_, controls) => (
    <QRCodeDownloadDialog {...controls} appLink={appLink} />
  ))
  return { openQRCodeDownloadDialog: open, qrCodeDownloadDialog: dialog }
}
