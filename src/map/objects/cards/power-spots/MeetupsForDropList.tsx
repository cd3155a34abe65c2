import { sortBy } from 'es-toolkit'
import { useEffect } from 'react'
import { graphql } from 'react-relay'
import type { MeetupsForDropListQuery } from '@/__generated__/MeetupsForDropListQuery.graphql'
import { Visibility } from '@/clubs/roles/Visibility'
import { QueryView } from '@/core/graphql/QueryView'
import { useTranslation } from '@/core/i18n/useTranslation'
import { isDefined } from '@/core/state/isDefined'
import { parseTimestampMs } from '@/core/time/parseTimestampMs'
import { TimeMs } from '@/core/time/TimeMs'
import { loadAnnouncedMeetups } from '@/meetups/card/lazyCards'
import { UIButton } from '@/ui/buttons/UIButton'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import styles from './MeetupsForDropList.module.css'
import { PlannedMeetups } from './PlannedMeetups'

interface Props {
  /** The place where they are held. */
  dropId: string
  /** A new value loads the list again. */
  refetchKey: number
  createNewEvent: () => void
  /** Closes the pane around the list. */
  close: () => void
}

type Meetup = MeetupsForDropListQuery['response']['eventsForDropId'][number]

const isForAll = ({ club }: Meetup) => !club || club.amIMember || club.visibility !== Visibility.PRIVATE

/** The meetups that are planned at one place, the next one first. Only members see those of private groups. */
export function MeetupsForDropList({ dropId, refetchKey, createNewEvent, close }: Props) {
  const { t } = useTranslation()
  useEffect(() => void loadAnnouncedMeetups(), [])
  return (
    <UIErrorBoundary>
      <QueryView<MeetupsForDropListQuery>
        key={refetchKey}
        query={graphql`
          query MeetupsForDropListQuery($dropId: ID!) {
            eventsForDropId(dropId: $dropId) {
              id
              eventTime
              club {
                visibility
                amIMember
              }
              ...PlannedMeetup_event
            }
            me {
              ...PlannedMeetup_me
            }
          }
        `}
        variables={{ dropId }}
        fetchPolicy="store-and-network"
        force
      >
        {({ eventsForDropId, me }) => {
          // Relay leaves a null in the list for a meetup that was deleted from the store.
          const meetups = sortBy(eventsForDropId.filter(isDefined).filter(isForAll), [
            ({ eventTime }) => Math.floor(parseTimestampMs(eventTime) / TimeMs.SECOND),
          ])
          return meetups.length && me ? (
            <PlannedMeetups meetups={meetups} me={me} onLeave={close} />
          ) : (
            <div className={styles.empty}>
              <UIButton fill="outline" onClick={createNewEvent}>
                {t('CREATE_MEETUP')}
              </UIButton>
            </div>
          )
        }}
      </QueryView>
    </UIErrorBoundary>
  )
}
