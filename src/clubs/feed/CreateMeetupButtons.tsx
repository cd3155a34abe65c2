import { createPortal } from 'react-dom'
import type { CreateEvent_club$key } from '@/__generated__/CreateEvent_club.graphql'
import type { CreateEvent_me$key } from '@/__generated__/CreateEvent_me.graphql'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { UIButton } from '@/ui/buttons/UIButton'
import { classNames } from '@/ui/classNames'
import { HeaderEnd } from '@/ui/pages/HeaderEnd'
import { useToast } from '@/ui/toasts/ToastContext'
import styles from './CreateMeetupButtons.module.css'
import calendarAdd from './calendar-add.svg?raw'

const CreateEvent = lazyPart(() =>
  import('@/meetups/create/CreateEvent').then(({ CreateEvent }) => ({ default: CreateEvent })),
)

interface Props {
  me: CreateEvent_me$key
  club: CreateEvent_club$key
  /** An element below the "no meetups yet" note, for a second button. Null while there are meetups. */
  noteEnd: HTMLElement | null
  /** Whether the group has as many upcoming meetups as it may have. */
  isFull: boolean
  onEventCreated: () => void
}

/** The buttons to create a meetup in the group: one in the header, one below the note of an empty list. */
export function CreateMeetupButtons({ noteEnd, isFull, ...flow }: Props) {
  const { t } = useTranslation()
  const { showFeedbackToast } = useToast()
  const refuse = () => showFeedbackToast(t('UNABLE_TO_CREATE_MEETUP'), 'ban')
  return (
    <CreateEvent {...flow}>
      {(createNewEvent) => (
        <>
          <HeaderEnd>
            <UIIconButton
              icon={calendarAdd}
              size={26}
              color="dark"
              aria-label={t('CREATE_MEETUP')}
              className={classNames(styles.create, isFull && styles.full)}
              onClick={isFull ? refuse : createNewEvent}
            />
          </HeaderEnd>
          {noteEnd &&
            createPortal(
              <UIButton fill="outline" onClick={createNewEvent}>
                {t('CREATE_MEETUP')}
              </UIButton>,
              noteEnd,
            )}
        </>
      )}
    </CreateEvent>
  )
}
