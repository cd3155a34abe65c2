import person from 'ionicons/svg/person.svg?raw'
import type { ReactNode } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { ChatBubbleIcon } from '@/ui/icons/ChatBubbleIcon'
import { UIAvatar } from '@/ui/people/UIAvatar'
import { TestIds } from '@/ui/test-ids'
import { UIIcon } from '@/ui/text/UIIcon'
import { scrollSideways } from '@/ui/viewport/scrollSideways'
import styles from './ShareExperienceRecipientCategoryIcons.module.css'
import { ShareRecipientSource } from './ShareRecipient'

interface Club {
  readonly id: string
  readonly name: string
  readonly avatarUrl?: string | null
}

interface Props {
  sources: readonly ShareRecipientSource[]
  clubs: readonly Club[]
  /** The id of the selected club, or the name of another source. */
  openId: string | undefined
  onOpen: (id: string) => void
  /** Shown before them. */
  children?: ReactNode
}

/** A button for the people to invite, one for the direct messages, and one for each of the person's clubs. */
export function ShareExperienceRecipientCategoryIcons({ sources, clubs, openId, onOpen, children }: Props) {
  const { t } = useTranslation()
  const renderTile = (id: string, name: string, picture: ReactNode, attributes: object) => (
    <button
      key={id}
      type="button"
      aria-label={name}
      title={name}
      aria-pressed={id === openId}
      className={styles.tile}
      onClick={() => onOpen(id)}
      {...attributes}
    >
      {picture}
    </button>
  )
  return (
    <div className={styles.row} data-test-id={TestIds.ShareClubListWheelId} onWheel={scrollSideways}>
      {children}
      {sources.includes(ShareRecipientSource.CLUB_INVITEES) &&
        renderTile(
          ShareRecipientSource.CLUB_INVITEES,
          t('INVITE_FRIENDS'),
          <span className={styles.source}>
            <UIIcon icon={person} size={30} />
          </span>,
          {},
        )}
      {sources.includes(ShareRecipientSource.DM) &&
        renderTile(
          ShareRecipientSource.DM,
          t('DIRECT_MESSAGE'),
          <span className={styles.source}>
            <ChatBubbleIcon />
          </span>,
          { 'data-test-id': TestIds.ShareExperienceShareToDmBtnId },
        )}
      {clubs.map(({ id, name, avatarUrl }) =>
        renderTile(
          id,
          name,
          <UIAvatar
            avatarUrl={avatarUrl}
            name={name}
            size={64}
            avatarStyle="square"
            className={styles.club}
          />,
          { 'data-club-id': id, 'data-test-name': name },
        ),
      )}
    </div>
  )
}
