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
  /** Text and icon of the phone's button. */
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

/** Hands a link on: by the phone's share sheet, elsewhere by the clipboard. */
export function CopyOrShareLinkButton({ link, btnText, btnIcon = shareOutline, onShare }: Props) {
  const { t } = useTranslation()
  const { showErrorToast, showSuccessToast } = useToast()

  const share = () => {
    const invitation = t('JOIN_ORVENDA_CHAT')
    // Who closes the sheet needs no message.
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
