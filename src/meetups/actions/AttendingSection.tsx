import ellipsis from 'ionicons/svg/ellipsis-horizontal.svg?raw'
import { useTranslation } from '@/core/i18n/useTranslation'
import { GameCode } from '@/core/tables/GameCode'
import { useClock } from '@/core/time/useClock'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { UIClickable } from '@/ui/menus/UIClickable'
import { AdjustableAvatarList } from '@/ui/people/AdjustableAvatarList'
import { TestListIds } from '@/ui/test-ids'
import { UIText } from '@/ui/text/UIText'
import { useIsGuestShown } from '../attendees/useIsGuestShown'
import { isMeetupOver } from '../model/meetupTimes'
import { RsvpStatus } from '../model/RsvpStatus'
import styles from './AttendingSection.module.css'
import { useEventRenderer } from './EventRendererContext'
import { GameShortNameSuffix } from './GameShortNameSuffix'
import { HostedByBadge } from './HostedByBadge'
import { RsvpButton } from './RsvpButton'

/** Who is going or, after the meetup, who was there, with the button for the person's next step. */
export function AttendingSection({ canOpenInfoDialog = false }: { canOpenInfoDialog?: boolean }) {
  const { t } = useTranslation()
  const { event, open } = useEventRenderer()
  const isGuestShown = useIsGuestShown()
  const isOver = useClock((now) => isMeetupOver(event, now))
  const going = (event.members?.edges ?? []).map(({ node }) => node)
  const arrived = event.rsvpStatuses
    .filter(({ rsvpStatus }) => rsvpStatus === RsvpStatus.CHECKED_IN)
    .map(({ userId }) => userId)
  const people = going.filter((guest) => isGuestShown(guest) && (!isOver || arrived.includes(guest.id)))
  const count = isOver ? arrived.length : event.members?.totalCount || going.length

  return (
    <div>
      <UIText variant="h5" weight="bold" color="medium" className={styles.count}>
        <UIClickable onClick={() => open('attendees')}>
          {t(isOver ? 'NUMOFPEOPLE_CHECKED_IN' : 'NUMOFPEOPLE_GOING', { count })}
        </UIClickable>
        <GameShortNameSuffix game={event.game || GameCode.MRL} />
      </UIText>
      <HostedByBadge canOpenInfoDialog={canOpenInfoDialog} />
      <div className={styles.row} data-test-list-id={TestListIds.ButtonAndAvatarContainerId}>
        <RsvpButton />
        <AdjustableAvatarList
          className={styles.people}
          avatars={people.map(({ id, avatarUrl, displayName }) => ({
            userId: id,
            avatarUrl,
            name: displayName,
          }))}
          avatarSize={24}
          numberOfAvatars={count}
          onOverflowClick={() => open('attendees')}
        />
        <UIIconButton
          icon={ellipsis}
          size={16}
          color="dark"
          aria-label={t('MORE_OPTIONS')}
          dataTestListId={TestListIds.MeetupOptionsId}
          onClick={() => open('actions')}
        />
      </div>
    </div>
  )
}
