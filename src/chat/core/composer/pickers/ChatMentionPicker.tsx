import { useTranslation } from '@/core/i18n/useTranslation'
import { PersonAvatar } from '@/ui/people/PersonAvatar'
import { usePersonName } from '@/ui/people/usePersonName'
import { UIText } from '@/ui/text/UIText'
import type { MentionedUser } from '../../message/ChatMessage'
import { isSpecialMentionId } from '../../message/EVERYONE_MENTION'
import { useSender } from '../../row/useSender'
import { SuggestionList } from './SuggestionList'
import styles from './SuggestionList.module.css'

interface Props {
  searchStr: string
  fetchUsers: (search: string, signal: AbortSignal) => Promise<readonly MentionedUser[]>
  addMention: (user: MentionedUser) => void
}

/** Offers the people whom somebody may mean by "@an". */
export function ChatMentionPicker({ searchStr, fetchUsers, addMention }: Props) {
  const { t } = useTranslation()
  const getName = usePersonName()
  const getSender = useSender()
  return (
    <SuggestionList
      name={t('PEOPLE')}
      searchStr={searchStr}
      minLength={2}
      find={fetchUsers}
      action="fetchUsers"
      file="ChatMentionPicker"
      onPick={addMention}
    >
      {({ id, username, displayName = username, avatarUrl }) => {
        if (isSpecialMentionId(id)) {
          return (
            <span className={styles.names}>
              <UIText variant="subtitle1" weight="medium" color="medium">
                {id}
              </UIText>
              <UIText weight="bold" color="dark">
                {t('SPECIAL_MENTION_EVERYONE_DESCRIPTION')}
              </UIText>
            </span>
          )
        }
        const person = getSender({ id, name: displayName, avatar: avatarUrl })
        return (
          <>
            <PersonAvatar person={person} size={24} />
            <span className={styles.names}>
              <UIText weight="bold" color="dark">
                <bdi>{getName(person)}</bdi>
              </UIText>
              <UIText variant="subtitle1" weight="medium" color="medium">
                {`@${username}`}
              </UIText>
            </span>
          </>
        )
      }}
    </SuggestionList>
  )
}
