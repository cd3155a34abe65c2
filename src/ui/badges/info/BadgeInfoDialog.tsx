import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '../../buttons/UIButton'
import { DialogCard } from '../../dialogs/DialogCard'
import { DialogTitle } from '../../dialogs/DialogTitle'
import { UIDialog } from '../../dialogs/UIDialog'
import { UILink } from '../../links/UILink'
import { UIText } from '../../text/UIText'
import { BadgeChip, type BadgeChipProps } from '../BadgeChip'
import styles from './BadgeInfoDialog.module.css'
import type { InfoDialogProps } from './InfoDialogProps'

interface Props extends InfoDialogProps, Pick<BadgeChipProps, 'icon' | 'color'> {
  name: TextKey
  title: TextKey
  /** An entry with several texts becomes a bulleted list. */
  paragraphs: readonly (TextKey | readonly TextKey[])[]
  /** The address of a page with more information. */
  href: string
  backdropDismiss?: boolean
}

/** Explains what a badge stands for. */
export function BadgeInfoDialog({
  isOpen,
  onClose,
  icon,
  color,
  name,
  title,
  paragraphs,
  href,
  backdropDismiss,
}: Props) {
  const { t } = useTranslation()
  return (
    <UIDialog
      type="floating-center"
      isOpen={isOpen}
      close={onClose}
      backdropDismiss={backdropDismiss}
      contentClassName={styles.dialog}
    >
      <DialogCard
        title={
          <div className={styles.heading}>
            <BadgeChip icon={icon} color={color} text={t(name)} />
            <DialogTitle>{t(title)}</DialogTitle>
          </div>
        }
        buttons={
          <UIButton color="light" className={styles.close} onClick={onClose}>
            {t('CLOSE')}
          </UIButton>
        }
      >
        <div className={styles.details}>
          <UIText variant="subtitle2" weight="medium" color="dark" className={styles.texts}>
            {paragraphs.map((paragraph) =>
              typeof paragraph === 'string' ? (
                <span key={paragraph}>{t(paragraph)}</span>
              ) : (
                <ul key={paragraph[0]} className={styles.list}>
                  {paragraph.map((item) => (
                    <li key={item}>{t(item)}</li>
                  ))}
                </ul>
              ),
            )}
            <UILink openInNewTab href={href} className={styles.link}>
              {t('READ_MORE_HERE')}
            </UILink>
          </UIText>
        </div>
      </DialogCard>
    </UIDialog>
  )
}
