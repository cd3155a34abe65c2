import type { ReactNode } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { ChatBubbleIcon } from '@/ui/icons/ChatBubbleIcon'
import { UIAvatar } from '@/ui/people/UIAvatar'
import { TestIds } from '@/ui/test-ids'
import styles from './ShareExperienceRecipientCategoryIcons.module.css'
import { ShareRecipientSource } from './ShareRecipient'
import { ShareRowTitle } from './ShareRowTitle'

interface Club {
  readonly id: string
  readonly name: string
  readonly avatarUrl?: string | null
}

interface Props {
  hasDms: boolean
  clubs: readonly Club[]
  /** The id of the selected club, or `ShareRecipientSource.DM`. */
  openId: string | undefined
  onOpen: (id: string) => void
}

/** A button for the direct messages, and one for each of the person's clubs. */
export function ShareExperienceRecipientCategoryIcons({ hasDms, clubs, openId, onOpen }: Props) {
  const { t } = useTranslation()
  const renderTile = (id: string, name: string, picture: ReactNode, attributes: object) => (
    <button
      key={id}
      type="button"
      aria-label={name}
      aria-pressed={id === openId}
      className={styles.tile}
      onClick={() => onOpen(id)}
      {...attributes}
    >
      {picture}
    </button>
  )
  return (
    <>
      <ShareRowTitle>{t('SHARE_ON_QUILLMAR')}</ShareRowTitle>
      <div className={styles.row} data-test-id={TestIds.ShareClubListWheelId}>
        {hasDms &&
          renderTile(
            ShareRecipientSource.DM,
            t('DIRECT_MESSAGE'),
            <span className={styles.messages}>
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
              allowRandomBgColor
              className={styles.club}
            />,
            { 'data-club-id': id, 'data-test-name': name },
          ),
        )}
      </div>
    </>
  )
}
