import { type PropsWithChildren, useMemo, useState } from 'react'
import { buildAppOpenDeepLink } from '@/core/navigation/deep-links/buildAppOpenDeepLink'
import { QuillmarPageContext } from '@/core/navigation/page/QuillmarPageContext'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import { AppLinkContext } from '../get-the-app/AppLinkContext'
import { useQRCodeDownloadDialog } from '../get-the-app/useQRCodeDownloadDialog'
import { PublicHeader } from './PublicHeader'
import styles from './PublicPage.module.css'

/** There are no other pages or slides that could cover it. */
const IN_FRONT = { isActivePage: true, isInteractive: true, getPageEl: () => null }

/**
 * The frame of a page for people without an account. Whatever they want to do leads to the app. The page's content says
 * where in the app, with `useAppLink`.
 */
export function PublicPage({ children }: PropsWithChildren) {
  const [appLink, setAppLink] = useState<string>()
  const { openQRCodeDownloadDialog, qrCodeDownloadDialog } = useQRCodeDownloadDialog(
    appLink ?? buildAppOpenDeepLink(),
  )
  const link = useMemo(() => ({ openQRCodeDownloadDialog, setAppLink }), [openQRCodeDownloadDialog])
  return (
    <>
      <div className={styles.page}>
        <PublicHeader openQRCodeDownloadDialog={openQRCodeDownloadDialog} />
        <main className={styles.content}>
          <UIErrorBoundary>
            <QuillmarPageContext value={IN_FRONT}>
              <AppLinkContext value={link}>{children}</AppLinkContext>
            </QuillmarPageContext>
          </UIErrorBoundary>
        </main>
      </div>
      {qrCodeDownloadDialog}
    </>
  )
}
