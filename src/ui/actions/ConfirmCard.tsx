import type { ReactNode } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { QUILLMAR_LOGO_IMAGE } from '@/core/tables/logoImages'
import { isAppPath } from '@/core/url/isAppPath'
import { UIAsyncButton } from '../buttons/UIAsyncButton'
import { DialogTitle } from '../dialogs/DialogTitle'
import { UIImage } from '../images/UIImage'
import { UIText } from '../text/UIText'
import styles from './ConfirmCard.module.css'

interface Props {
  /** Stands at the top, in place of the product's logo. */
  picture?: ReactNode
  title: string
  description?: string
  imageSrc?: string
  renderBodyContent?: () => ReactNode
  /** The button needs this or an address, and is busy while the promise runs. The same goes for `onCancel`. */
  onConfirm?: () => unknown
  confirmBtnText?: string
  /** Makes the button a link, which still calls `onConfirm`. `cancelBtnHref` works alike. */
  confirmBtnHref?: string
  onCancel?: () => unknown
  /** "Not now" by default. */
  cancelBtnText?: string
  cancelBtnHref?: string
}

const getLinkProps = (href: string | undefined) =>
  href && !isAppPath(href) ? { href, target: '_blank', rel: 'noopener noreferrer' } : { href }

/** The content of a dialog that offers something: a picture, a few words, and the two answers. */
export function ConfirmCard({
  picture = <UIImage src={QUILLMAR_LOGO_IMAGE} alt="quillmar" width={60} className={styles.logo} />,
  title,
  description,
  imageSrc,
  renderBodyContent,
  onConfirm,
  confirmBtnText,
  confirmBtnHref,
  onCancel,
  cancelBtnText,
  cancelBtnHref,
}: Props) {
  const { t } = useTranslation()
  return (
    <div className={styles.card}>
      <div className={styles.picture}>{picture}</div>
      <DialogTitle variant="h3" weight="bold">
        {title}
      </DialogTitle>
      {description && (
        <UIText variant="subtitle1" color="dark">
          {description}
        </UIText>
      )}
      {imageSrc && <UIImage src={imageSrc} className={styles.image} />}
      {renderBodyContent?.()}
      <div className={styles.buttons}>
        {(onConfirm || confirmBtnHref) && (
          <UIAsyncButton expand="block" {...getLinkProps(confirmBtnHref)} onClick={() => onConfirm?.()}>
            {confirmBtnText}
          </UIAsyncButton>
        )}
        {(onCancel || cancelBtnHref) && (
          <UIAsyncButton
            expand="block"
            color="light"
            {...getLinkProps(cancelBtnHref)}
            onClick={() => onCancel?.()}
          >
            {cancelBtnText ?? t('NOT_NOW')}
          </UIAsyncButton>
        )}
      </div>
    </div>
  )
}
