import discord from 'ionicons/svg/logo-discord.svg?raw'
import type { ReactNode } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { AttendingDetails_event$key } from '@/__generated__/AttendingDetails_event.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { formatCompactNumber } from '@/core/text/formatCompactNumber'
import { AdjustableAvatarList } from '@/ui/people/AdjustableAvatarList'
import { UIIcon } from '@/ui/text/UIIcon'
import { UIText } from '@/ui/text/UIText'
import { useEventRenderer } from '../../actions/EventRendererContext'
import { useIsGuestShown } from '../../attendees/useIsGuestShown'
import { MeetupFact } from '../header/MeetupFact'
import styles from './AttendingDetails.module.css'
import { refetchAttendance } from './refetchAttendance'

interface BlockProps {
  count: number
  className?: string
  children: ReactNode
}

const Block = ({ count, className, children }: BlockProps) => (
  <MeetupFact
    className={className}
    icon={
      <UIText variant="subtitle" weight="bold" color="dark">
        {formatCompactNumber(count)}
      </UIText>
    }
  >
    {children}
  </MeetupFact>
)

const Label = ({ children }: { children: string }) => (
  <UIText variant="bodyMd" weight="medium" color="medium">
    {children}
  </UIText>
)

/** Who is going, and how many more people on Discord are interested. */
export function AttendingDetails(props: { event: AttendingDetails_event$key }) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const attendance = useFragmentData(
    graphql`
      fragment AttendingDetails_event on Event {
        discordInterested
      }
    `,
    props.event,
  )
  const discordInterested = attendance.discordInterested ?? 0
  const { event, open } = useEventRenderer()
  const isGuestShown = useIsGuestShown()
  const { totalCount = 0, edges = [] } = event.members ?? {}
  const guests = edges.map(({ node }) => node).filter(isGuestShown)
  if (!totalCount && !discordInterested) return null

  const openAttendees = () => {
    refetchAttendance(environment, event.id)
    open('attendees')
  }
  return (
    <div className={styles.blocks}>
      {totalCount > 0 && (
        <Block count={totalCount} className={styles.going}>
          <button type="button" className={styles.open} onClick={openAttendees}>
            <Label>{t('GOING', { count: totalCount })}</Label>
          </button>
          <AdjustableAvatarList
            className={styles.people}
            avatars={guests.map(({ id, avatarUrl, displayName }) => ({
              userId: id,
              avatarUrl,
              name: displayName,
            }))}
            avatarSize={24}
            spaceBetween={-5}
            numberOfAvatars={totalCount}
            onOverflowClick={openAttendees}
          />
        </Block>
      )}
      {discordInterested > 0 && (
        <Block count={discordInterested}>
          <Label>{t('INTERESTED', { count: discordInterested })}</Label>
          <span className={styles.discord}>
            <UIIcon icon={discord} size={14} />
          </span>
        </Block>
      )}
    </div>
  )
}
