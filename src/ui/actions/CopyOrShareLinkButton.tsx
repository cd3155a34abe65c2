import copyOutline from 'ionicons/svg/copy-outline.svg?raw'
import shareOutline from 'ionicons/svg/share-outline.svg?raw'
import { useTranslation } from '@/core/i18n/useTranslation'
import { isWebOrEmbedded } from '@/core/platform/platform'
import { UIButton } from '../buttons/UIButton'
import { TestIds } from '../test-ids'
import { UIIcon } from '../text/UIIcon'
import { UISpacer } from '../text/UISpacer'
import { CopyOrShareLink } from './CopyOrShareLink'
import styles from './CopyOrShareLinkButton.module.css'

interface Props {
  link: string
  /** Text and icon of the share button in the phone app. */
  btnText?: string
  btnIcon?: string
  /** Called as soon as the share sheet is requested, whatever the person does with it. */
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
  return (
    <div className={styles.box}>
      {isWebOrEmbedded ? (
        <CopyOrShareLink link={link} className={styles.wide}>
          <UIButton fill="outline" expand="block" dataTestId={TestIds.CopyLinkToGroupBtnId}>
            {renderLabel(copyOutline, t('COPY_LINK'))}
          </UIButton>
        </CopyOrShareLink>
      ) : (
        <CopyOrShareLink link={link} onShare={onShare}>
          <UIButton fill="outline">{renderLabel(btnIcon, btnText ?? t('SHARE_LINK'))}</UIButton>
        </CopyOrShareLink>
      )}
    </div>
  )
}
