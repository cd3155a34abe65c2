import { useTranslation } from '@/core/i18n/useTranslation'
import { EventIcon } from '@/ui/icons/EventIcon'
import { UIDialogPane, type UIDialogPaneProps } from '@/ui/pages/UIDialogPane'
import { MeetupsForDropList } from './MeetupsForDropList'
import styles from './MeetupsPane.module.css'

interface Props extends Pick<UIDialogPaneProps, 'isOpen' | 'onDidDismiss'> {
  close: () => void
  dropId: string
  refetchKey: number
  createNewEvent: () => void
}

/** What is planned at a power spot. */
export default function MeetupsPane({ dropId, refetchKey, createNewEvent, ...pane }: Props) {
  const { t } = useTranslation()
  return (
    <UIDialogPane
      {...pane}
      headerText={t('MAX_MEETUPS')}
      scrollable
      renderHeaderEnd={() => (
        <button
          type="button"
          aria-label={t('CREATE_MEETUP')}
          className={styles.create}
          onClick={createNewEvent}
        >
          <EventIcon width={22} height={22} />
        </button>
      )}
    >
      <MeetupsForDropList
        dropId={dropId}
        refetchKey={refetchKey}
        createNewEvent={createNewEvent}
        close={pane.close}
      />
    </UIDialogPane>
  )
}
