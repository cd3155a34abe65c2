import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UIText } from '@/ui/text/UIText'
import styles from './AccountSetupSlideTitle.module.css'

interface Props {
  title: string
  subtitle?: string
}

export const AccountSetupSlideTitle = ({ title, subtitle }: Props) => (
  <div className={styles.title}>
    <DialogTitle>{title}</DialogTitle>
    {subtitle && (
      <UIText variant="h4" color="dark">
        {subtitle}
      </UIText>
    )}
  </div>
)
