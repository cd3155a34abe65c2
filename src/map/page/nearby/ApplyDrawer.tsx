import { type ReactNode, useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '@/ui/buttons/UIButton'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import styles from './ApplyDrawer.module.css'

interface DraftProps<Choice> {
  title: string
  close: () => void
  /** The applied choice, with which the drawer opens. */
  chosen: Choice
  onApply: (choice: Choice) => void
  children: (draft: Choice, setDraft: (draft: Choice) => void) => ReactNode
}

/** A drawer with choices that take effect with its "Apply" button. Closing it in another way discards them. */
export const ApplyDrawer = <Choice,>({ isOpen, ...draft }: DraftProps<Choice> & { isOpen: boolean }) => (
  <UIDialog type="drawer" isOpen={isOpen} close={draft.close}>
    <Draft {...draft} />
  </UIDialog>
)

function Draft<Choice>({ title, close, chosen, onApply, children }: DraftProps<Choice>) {
  const { t } = useTranslation()
  const [draft, setDraft] = useState(chosen)
  const apply = () => {
    onApply(draft)
    close()
  }
  return (
    <div className={styles.drawer}>
      <div className={styles.header}>
        <DialogTitle weight="extraBold">{title}</DialogTitle>
        <UIButton fill="clear" size="small" onClick={apply}>
          {t('APPLY')}
        </UIButton>
      </div>
      {children(draft, setDraft)}
    </div>
  )
}
