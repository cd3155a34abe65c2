import { useTranslation } from '@/core/i18n/useTranslation'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { DialogCard } from '@/ui/dialogs/DialogCard'
import { HiddenCloseButton } from '@/ui/dialogs/HiddenCloseButton'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { UIText } from '@/ui/text/UIText'
import styles from './RaidOverDialog.module.css'

interface Props extends DialogControls {
  /** Why nobody will play this raid any more. */
  title: string
  findAnotherRaid: () => Promise<void>
  leave: () => Promise<unknown>
}

/** Asks what the person wants to do next. */
export function RaidOverDialog({ title, findAnotherRaid, leave, ...controls }: Props) {
  const { t } = useTranslation()
  return (
    <UIDialog {...controls} type="floating-center" contentClassName={styles.dialog}>
      <HiddenCloseButton close={controls.close} />
      <DialogCard
        title={title}
        buttons={
          <>
            <UIAsyncButton onClick={findAnotherRaid}>{t('FIND_ANOTHER_RAID')}</UIAsyncButton>
            <UIAsyncButton color="light" onClick={leave}>
              {t('LEAVE_GROUP')}
            </UIAsyncButton>
          </>
        }
      >
        <UIText color="dark">{t('WOULD_YOU_LIKE_TO_FIND_ANOTHER_RAID')}</UIText>
      </DialogCard>
    </UIDialog>
  )
}
