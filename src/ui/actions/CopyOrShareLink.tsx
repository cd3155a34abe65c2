import type { ReactNode } from 'react'
import { shareNative } from '@/core/device/shareNative'
import { useTranslation } from '@/core/i18n/useTranslation'
import { isWebOrEmbedded } from '@/core/platform/platform'
import { CopyToClipboard } from '../menus/CopyToClipboard'
import { useToast } from '../toasts/ToastContext'

interface Props {
  link: string
  /** Called as soon as the share sheet is requested, whatever the person does with it. */
  onShare?: () => void
  className?: string
  /** What people tap. It should be a button, so that it also works with a keyboard. */
  children: ReactNode
}

/** Opens the phone's share sheet for a link when its content is tapped. On the web and inside games, copies the link. */
export function CopyOrShareLink({ link, onShare, className, children }: Props) {
  const { t } = useTranslation()
  const { showErrorToast, showSuccessToast } = useToast()

  const share = () => {
    const invitation = t('JOIN_ORVENDA_CHAT')
    shareNative(invitation, invitation, link).catch(() =>
      showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN')),
    )
    onShare?.()
  }
  return isWebOrEmbedded ? (
    <CopyToClipboard
      textToCopy={link}
      className={className}
      onSuccessfulCopy={() => showSuccessToast(t('COPIED_EXCLAMATION'))}
      onFailToCopy={() => showErrorToast(t('FAILED_TO_COPY_CODE'))}
    >
      {() => children}
    </CopyToClipboard>
  ) : (
    // biome-ignore lint/a11y/noStaticElementInteractions: keys press the button inside
    <div role="presentation" className={className} onClick={share}>
      {children}
    </div>
  )
}
