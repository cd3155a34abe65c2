import type { ReactNode } from 'react'
import { QUILLMAR_LOGO_IMAGE } from '@/core/tables/logoImages'
import { DialogTitle } from '../dialogs/DialogTitle'
import { UIImage } from '../images/UIImage'
import { UISpacer } from '../text/UISpacer'
import { UIText } from '../text/UIText'
import { CardAction } from './CardAction'
import styles from './ConfirmCard.module.css'

interface Props {
  title: string
  description?: string
  imageSrc?: string
  renderBodyContent?: () => ReactNode
  /** Without it there is no such button; so with `onCancel`. */
  onConfirm?: () => void
  confirmBtnText?: string
  /** A tap also leads there; so with `cancelBtnHref`. */
  confirmBtnHref?: string
  onCancel?: () => void
  cancelBtnText?: string
  cancelBtnHref?: string
}

/** Under the product's logo, a card that offers something. */
export const ConfirmCard = ({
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
}: Props) => (
  <div className={styles.card}>
    <UIImage src={QUILLMAR_LOGO_IMAGE} alt="quillmar" className={styles.logo} />
    <UISpacer h={16} />
    <DialogTitle variant="h3" weight="bold">
      {title}
    </DialogTitle>
    {description && (
      <>
        <UISpacer h={8} />
        <UIText variant="subtitle1" color="dark">
          {description}
        </UIText>
      </>
    )}
    {imageSrc && (
      <>
        <UISpacer h={32} />
        <UIImage src={imageSrc} className={styles.picture} />
      </>
    )}
    {renderBodyContent?.()}
    {onConfirm && (
      <>
        <UISpacer h={20} />
        <CardAction color="primary" href={confirmBtnHref} onClick={onConfirm}>
          <UIText variant="h4" weight="bold">
            {confirmBtnText}
          </UIText>
        </CardAction>
      </>
    )}
    {onCancel && (
      <>
        <UISpacer h={8} />
        <CardAction href={cancelBtnHref} onClick={onCancel}>
          <UIText weight="bold" color="medium">
            {cancelBtnText}
          </UIText>
        </CardAction>
      </>
    )}
  </div>
)
