import type { ReactNode } from 'react'
import { buildAppOpenDeepLink } from '@/core/navigation/deep-links/buildAppOpenDeepLink'
import { classNames } from '@/ui/classNames'
import { isPublicDesktop } from '../get-the-app/isPublicDesktop'
import { useQRCodeDownloadDialog } from '../get-the-app/useQRCodeDownloadDialog'
import { EventEndedBanner } from './EventEndedBanner'
import { PublicDownloadButton } from './PublicDownloadButton'
import { PublicHeader } from './PublicHeader'
import styles from './PublicPage.module.css'

interface Props {
  /** Leads to the same thing in the app. By default it only opens the app. */
  appLink?: string
  /** What people can do in the app. Without it, the page has no button for that. */
  buttonText?: string
  /** The page is about a meetup that is over. */
  eventHasEnded?: boolean
  children: ReactNode
}

/** The frame of a page for people without an account. Whatever they want to do leads to the app. */
export function PublicPage({
  appLink = buildAppOpenDeepLink(),
  buttonText,
  eventHasEnded = false,
  children,
}: Props) {
  const { openQRCodeDownloadDialog, qrCodeDownloadDialog } = useQRCodeDownloadDialog(appLink)
  return (
    <div className={classNames(styles.page, isPublicDesktop && styles.desktop)}>
      <PublicHeader openQRCodeDownloadDialog={openQRCodeDownloadDialog} />
      <main className={styles.content}>
        {eventHasEnded && <EventEndedBanner onDownloadQuillmarClick={openQRCodeDownloadDialog} />}
        {children}
      </main>
      {buttonText && (
        <PublicDownloadButton
          openQRCodeDownloadDialog={openQRCodeDownloadDialog}
          isDisabled={eventHasEnded}
          buttonText={buttonText}
        />
      )}
      {qrCodeDownloadDialog}
    </div>
  )
}
