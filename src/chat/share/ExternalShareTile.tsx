import share from 'ionicons/svg/share-social.svg?raw'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { UIIcon } from '@/ui/text/UIIcon'
import styles from './ExternalShareTile.module.css'
import { useCopyLink } from './useCopyLink'

interface Props {
  /** Opens the phone's own share sheet. */
  onExternalShare: () => Promise<void>
  isNativeShareSupported: boolean
  /** The link to copy where there is no such sheet. */
  shareLinkFallback?: string
}

/** Shares one link outside the app. It stands beside the groups of recipients. */
export function ExternalShareTile({ onExternalShare, isNativeShareSupported, shareLinkFallback }: Props) {
  const { t } = useTranslation()
  const copyLink = useCopyLink()
  if (!isNativeShareSupported && !shareLinkFallback) return null
  return (
    <UIAsyncButton
      color="light"
      aria-label={t(isNativeShareSupported ? 'SHARE' : 'COPY_LINK')}
      className={styles.tile}
      onClick={() => (isNativeShareSupported ? onExternalShare() : copyLink(shareLinkFallback ?? ''))}
    >
      <UIIcon icon={share} size={34} color="dark" />
    </UIAsyncButton>
  )
}
