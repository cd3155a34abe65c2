import type { ReactNode } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { QUILLMAR_LOGO_IMAGE } from '@/core/tables/logoImages'
import { isAppPath } from '@/core/url/isAppPath'
import { UIAsyncButton } from '../buttons/UIAsyncButton'
import { DialogCard } from '../dialogs/DialogCard'
import { DialogTitle } from '../dialogs/DialogTitle'
import { UIImage } from '../images/UIImage'
import { UIText } from '../text/UIText'
import styles from './ConfirmCard.module.css'

interface Props {
  /** Shown at the top, instead of the product's logo. */
  picture?: ReactNode
  title: string
  description?: string
  imageSrc?: string
  renderBodyContent?: () => ReactNode
  /** The button needs this or an address, and is busy while the promise runs. The same goes for `onCancel`. */
  onConfirm?: () => unknown
  confirmBtnText?: string
  /** Makes the button a link, which still calls `onConfirm`. `cancelBtnHref` works the same way. */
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
  picture = <UIImage src={QUILLMAR_LOGO_IMAGE} alt="quillmar" className={styles.logo} />,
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
    <DialogCard
      kind="offer"
      title={
        <>
          <div className={styles.picture}>{picture}</div>
          <DialogTitle>{title}</DialogTitle>
        </>
      }
      buttons={
        <>
          {(onConfirm || confirmBtnHref) && (
            <UIAsyncButton {...getLinkProps(confirmBtnHref)} onClick={() => onConfirm?.()}>
              {confirmBtnText}
            </UIAsyncButton>
          )}
          {(onCancel || cancelBtnHref) && (
            <UIAsyncButton color="light" {...getLinkProps(cancelBtnHref)} onClick={() => onCancel?.()}>
              {cancelBtnText ?? t('NOT_NOW')}
            </UIAsyncButton>
          )}
        </>
      }
    >
      {description && (
        <UIText variant="subtitle1" color="dark">
          {description}
        </UIText>
      )}
      {imageSrc && <UIImage src={imageSrc} className={styles.image} />}
      {renderBodyContent?.()}
    </DialogCard>
  )
}
