import { graphql } from 'react-relay'
import type { MeetupCheckInDialog_event$key } from '@/__generated__/MeetupCheckInDialog_event.graphql'
import type { MeetupCheckInDialog_me$key } from '@/__generated__/MeetupCheckInDialog_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { Trans } from '@/core/i18n/Trans'
import { useTranslation } from '@/core/i18n/useTranslation'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { UIText } from '@/ui/text/UIText'
import { type EntryData, useEventRenderer } from '../../actions/EventRendererContext'
import { EventRendererProvider } from '../../actions/EventRendererProvider'
import styles from './MeetupCheckInDialog.module.css'

interface Props {
  event: MeetupCheckInDialog_event$key
  me: MeetupCheckInDialog_me$key
  entryData: EntryData
  isOpen: boolean
  close: () => void
  /** Opens the meetup's page, where people continue after the check-in. */
  openEventDetails: () => void
}

/**
 * Asks people who are at a meetup whether they want to check in. Keep it mounted when it is closed, as it also shows
 * the success.
 */
export default function MeetupCheckInDialog({ isOpen, close, entryData, openEventDetails, ...refs }: Props) {
  const event = useFragmentData(
    graphql`
      fragment MeetupCheckInDialog_event on Event {
        name
        creator {
          displayName
          username
        }
        ...EventRendererProvider_event
      }
    `,
    refs.event,
  )
  const me = useFragmentData(
    graphql`
      fragment MeetupCheckInDialog_me on User {
        ...EventRendererProvider_me
      }
    `,
    refs.me,
  )
  const { displayName, username } = event.creator
  return (
    <EventRendererProvider event={event} me={me} entryData={entryData} openEventDetails={openEventDetails}>
      <UIDialog type="floating-center" isOpen={isOpen} close={close} contentClassName={styles.dialog}>
        <Question meetup={event.name} user={displayName || username || ''} close={close} />
      </UIDialog>
    </EventRendererProvider>
  )
}

interface QuestionProps {
  meetup: string
  /** The host's name. */
  user: string
  close: () => void
}

function Question({ meetup, user, close }: QuestionProps) {
  const { t } = useTranslation()
  const { checkIn } = useEventRenderer()
  return (
    <ConfirmationDialogView
      title={t('TIME_TO_CHECK_IN')}
      renderDescription={() => (
        <UIText variant="h4" weight="medium" color="dark">
          <Trans
            i18nKey="WOULD_YOU_LIKE_TO_CHECK_IN"
            values={{ user, meetup }}
            components={{ USER: <b />, MEETUP: <b /> }}
          />
        </UIText>
      )}
      onCancel={close}
      cancelBtnText={t('NOT_NOW')}
      onConfirm={async () => {
        if (await checkIn()) close()
      }}
      confirmBtnText={t('CHECK_IN')}
      confirmBtnColor="success"
    />
  )
}
