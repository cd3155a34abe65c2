import type { BundleInfo } from '@capgo/capacitor-updater'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useVersionInfo } from '@/core/device/VersionInfoContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { isAndroid } from '@/core/platform/platform'
import { logError } from '@/core/reporting/logError'
import { delay } from '@/core/time/timeout'
import { ConfirmationDialogView, type ConfirmationDialogViewProps } from '@/ui/dialogs/ConfirmationDialogView'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { focusOnMount } from '@/ui/layers/focusOnMount'
import { useToast } from '@/ui/toasts/ToastContext'
import { applyBundleNow } from './applyBundleNow'
import { downloadBundle } from './downloadBundle'
import { findUsableBundleByVersion } from './downloadedBundles'
import { requestAppUpdate } from './requestAppUpdate'
import { cleanupUnusedBundles, keepOfferedBundle } from './unusedBundles'

/** Leaves time to read a message before the next one, and lets one dialog close before the other opens. */
const PAUSE_MS = 500

type Answer = 'checking' | 'failed' | 'upToDate' | 'available'

const reportDownload = (error: unknown) =>
  logError(
    'Download and apply app updates',
    'downloadAppUpdateForTargetAppVersion',
    'UserSettingsPage',
    error,
  )

interface Props {
  isOpen: boolean
  close: () => void
  isDownloading: boolean
  setIsDownloading: (isDownloading: boolean) => void
}

/** Looks for an update and downloads it when the person wants it, then asks whether to restart with it. */
export default function AppUpdateDialogs({ isOpen, close, isDownloading, setIsDownloading }: Props) {
  const { t } = useTranslation()
  const { showFeedbackToast } = useToast()
  const environment = useRelayEnvironment()
  const { appVersion } = useVersionInfo()
  const [answer, setAnswer] = useState<Answer>('checking')
  const [offered, setOffered] = useState<BundleInfo>()
  /** Aborted when the dialog closes: answers that come later are ignored. */
  const visit = useRef<AbortController>(null)

  const check = useEffectEvent(async ({ signal }: AbortController) => {
    setAnswer('checking')
    const answer = await requestAppUpdate(environment, appVersion).then(
      ({ isUpToDate }) => (isUpToDate ? 'upToDate' : 'available'),
      () => 'failed' as const,
    )
    if (!signal.aborted) setAnswer(answer)
  })
  useEffect(() => {
    if (!isOpen) return
    const present = new AbortController()
    visit.current = present
    check(present)
    return () => present.abort()
  }, [isOpen])

  /** The download goes on after the dialog has closed. */
  const fetchBundle = async ({ version, url }: { version: string; url: string }) => {
    setIsDownloading(true)
    try {
      const bundle = (await findUsableBundleByVersion(version)) ?? (await downloadBundle(version, url))
      if (bundle) {
        keepOfferedBundle(bundle.id)
        close()
        await delay(PAUSE_MS)
        // The dialog may have been opened again.
        close()
        setOffered(bundle)
      }
    } catch (error) {
      reportDownload(error)
    }
    setIsDownloading(false)
  }

  const download = async () => {
    const { signal } = visit.current!
    if (!appVersion) return close()
    try {
      const { isUpToDate, bundle } = await requestAppUpdate(environment, appVersion)
      if (signal.aborted) return
      if (isUpToDate) setAnswer('upToDate')
      else if (bundle) fetchBundle(bundle)
      await delay(PAUSE_MS)
      if (signal.aborted) return
      if (!isUpToDate && bundle) showFeedbackToast(t('AN_UPDATE_IS_BEING_DOWNLOADED'))
    } catch (error) {
      reportDownload(error)
    }
    if (!signal.aborted) close()
  }

  const forgetOffer = () => {
    keepOfferedBundle(undefined)
    setOffered(undefined)
  }

  const apply = async () => {
    await cleanupUnusedBundles()
    await applyBundleNow(offered!.id)
    throw new Error(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))
  }

  const closeText = t('CLOSE')
  const views = {
    failed: {
      title: t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'),
      onCancel: close,
      cancelBtnText: closeText,
    },
    downloading: {
      title: `${t('DOWNLOADING_UPDATE')}…`,
      description: t('AN_UPDATE_IS_BEING_DOWNLOADED_PLEASE_WAIT'),
      onCancel: close,
      cancelBtnText: closeText,
    },
    checking: { title: `${t('CHECKING_FOR_UPDATES')}…`, onCancel: close },
    upToDate: {
      title: t('YOUR_APP_IS_UP_TO_DATE'),
      description: t(
        isAndroid
          ? 'VISIT_THE_PLAY_STORE_IF_YOU_WANT_NEWEST_FEATURES'
          : 'VISIT_THE_APP_STORE_IF_YOU_WANT_NEWEST_FEATURES',
      ),
      onConfirm: close,
    },
    available: {
      title: t('AN_UPDATE_IS_AVAILABLE'),
      description: t('CLICK_TO_DOWNLOAD'),
      onConfirm: download,
      onCancel: close,
    },
  } satisfies Record<string, ConfirmationDialogViewProps>
  const shown = isDownloading && answer !== 'failed' ? 'downloading' : answer

  return (
    <>
      <UIDialog type="floating-center" isOpen={isOpen} close={close}>
        <div key={shown} ref={focusOnMount} tabIndex={-1}>
          <ConfirmationDialogView confirmBtnText={t('OK')} confirmBtnColor="primary" {...views[shown]} />
        </div>
      </UIDialog>
      <UIDialog type="floating-center" isOpen={offered !== undefined} close={forgetOffer}>
        <ConfirmationDialogView
          title={t('AN_UPDATE_IS_READY')}
          description={t('APPLYING_WILL_RESTART_THE_APP')}
          confirmBtnText={t('OK')}
          confirmBtnColor="primary"
          onConfirm={apply}
          onCancel={forgetOffer}
        />
      </UIDialog>
    </>
  )
}
