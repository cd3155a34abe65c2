import { useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { SideBySide } from '@/ui/buttons/SideBySide'
import { UIButton } from '@/ui/buttons/UIButton'
import { DialogCard } from '@/ui/dialogs/DialogCard'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { UITextInput } from '@/ui/inputs/UITextInput'
import styles from './RenameDialog.module.css'

const FIELD = 'name'

interface Props {
  isOpen: boolean
  close: () => void
  hardwareBackPriority: number
  name: string
  onRename: (name: string) => void
}

/** Lets people give a place a name of their own. */
export const RenameDialog = ({ isOpen, hardwareBackPriority, ...form }: Props) => (
  <UIDialog type="floating" isOpen={isOpen} close={form.close} hardwareBackPriority={hardwareBackPriority}>
    <RenameForm {...form} />
  </UIDialog>
)

function RenameForm({ close, name, onRename }: Omit<Props, 'isOpen' | 'hardwareBackPriority'>) {
  const { t } = useTranslation()
  const [nameBefore] = useState(name)
  return (
    <form
      onSubmit={(event) => {
        event.preventDefault()
        // Reads the form instead of a state, which could miss the last letter if Enter follows quickly.
        onRename(String(new FormData(event.currentTarget).get(FIELD)).trim())
        close()
      }}
    >
      <DialogCard
        title={t('CHOOSE_CUSTOM_LOCATION_NAME')}
        buttons={
          <SideBySide>
            <UIButton fill="clear" type="button" onClick={close}>
              {t('CANCEL')}
            </UIButton>
            <UIButton type="submit">{t('SAVE')}</UIButton>
          </SideBySide>
        }
      >
        <UITextInput
          autofocus
          maxlength={100}
          name={FIELD}
          value={nameBefore}
          aria-label={t('CHOOSE_CUSTOM_LOCATION_NAME')}
          className={styles.field}
        />
      </DialogCard>
    </form>
  )
}
