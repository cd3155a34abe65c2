import copyOutline from 'ionicons/svg/copy-outline.svg?raw'
import shareOutline from 'ionicons/svg/share-outline.svg?raw'
import { shareNative } from '@/core/device/shareNative'
import { useTranslation } from '@/core/i18n/useTranslation'
import { isWebOrEmbedded } from '@/core/platform/platform'
import { UIButton } from '../buttons/UIButton'
import { CopyToClipboard } from '../menus/CopyToClipboard'
import { TestIds } from '../test-ids'
import { UIIcon } from '../text/UIIcon'
import { UISpacer } from '../text/UISpacer'
import { useToast } from '../toasts/ToastContext'
import styles from './CopyOrShareLinkButton.module.css'

interface Props {
  link: string
  /** Text and icon of the share button in the phone app. */
  btnText?: string
  btnIcon?: string
  /** Called as soon as the share sheet is asked for, whatever the person does with it. */
  onShare?: () => void
}

const renderLabel = (icon: string, text: string) => (
  <>
    <UIIcon icon={icon} size={18} />
    <UISpacer w={8} />
    {text}
  </>
)

/** Opens the phone's share sheet for a link. On the web and inside games, copies the link instead. */
export function CopyOrShareLinkButton({ link, btnText, btnIcon = shareOutline, onShare }: Props) {
  const { t } = useTranslation()
  const { showErrorToast, showSuccessToast } = useToast()

  const share = () => {
    const invitation = t('JOIN_ORVENDA_CHAT')
    // Sharing also fails when the person closes the share sheet, which needs no message.
    shareNative(invitation, invitation, link).catch(() => {})
    onShare?.()
  }

  return (
    <div className={styles.box}>
      {isWebOrEmbedded ? (
        <CopyToClipboard
          textToCopy={link}
          className={styles.wide}
          onSuccessfulCopy={() => showSuccessToast(t('COPIED_EXCLAMATION'))}
          onFailToCopy={() => showErrorToast(t('FAILED_TO_COPY_CODE'))}
        >
          {() => (
            <UIButton fill="outline" expand="block" dataTestId={TestIds.CopyLinkToGroupBtnId}>
              {renderLabel(copyOutline, t('COPY_LINK'))}
            </UIButton>
          )}
        </CopyToClipboard>
      ) : (
        <UIButton fill="outline" onClick={share}>
          {renderLabel(btnIcon, btnText ?? t('SHARE_LINK'))}
        </UIButton>
      )}
    </div>
  )
}
