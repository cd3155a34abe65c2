import { isPublicDesktop } from '../get-the-app/isPublicDesktop'
import { PublicDesktopHeader } from './PublicDesktopHeader'
import { PublicMobileHeader } from './PublicMobileHeader'

interface Props {
  openQRCodeDownloadDialog: () => void
}

export const PublicHeader = (props: Props) =>
  isPublicDesktop ? <PublicDesktopHeader {...props} /> : <PublicMobileHeader />
