import type { PickerUser } from '@/clubs/members/PickerUser'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { formatCompactNumber } from '@/core/text/formatCompactNumber'
import { AdjustableAvatarList } from '@/ui/people/AdjustableAvatarList'
import { UIText } from '@/ui/text/UIText'
import { MeetupFact } from '../details/header/MeetupFact'
import type { DraftGroup } from './DraftGroup'
import styles from './InvitedSection.module.css'

const Faces = ({ people, count }: { people: readonly Partial<PickerUser>[]; count: number }) => (
  <AdjustableAvatarList
    avatars={people.map(({ id, name, avatarUrl }) => ({ userId: id, name, avatarUrl }))}
    avatarSize={24}
    spaceBetween={-5}
    numberOfAvatars={count}
    className={styles.people}
  />
)

/** Placeholders until the first members have loaded. */
const Strangers = () => <Faces people={['A', 'B', 'C'].map((name) => ({ name }))} count={3} />

const ClubMembersConnectionLoader = lazyPart(
  () =>
    import('@/clubs/members/ClubMembersConnectionLoader').then(({ ClubMembersConnectionLoader }) => ({
      default: ClubMembersConnectionLoader,
    })),
  Strangers,
)

interface Props {
  group: DraftGroup
  members: readonly PickerUser[]
  /** Whether the whole group is invited, and not only `members`. */
  allInvited: boolean
}

/** How many people are invited, and some of their faces. */
export function InvitedSection({ group: { id, memberCount }, members, allInvited }: Props) {
  const { t } = useTranslation()
  const count = allInvited ? memberCount : members.length
  return (
    <MeetupFact
      icon={
        <UIText variant="subtitle" weight="bold" color="dark">
          {formatCompactNumber(count)}
        </UIText>
      }
    >
      <UIText variant="bodyMd" weight="medium" color="medium">
        {t('PEOPLE_INVITED')}
      </UIText>
      {allInvited ? (
        <ClubMembersConnectionLoader
          clubId={id}
          filterOutBlockedUsers
          fetchPolicy="store-or-network"
          loading={<Strangers />}
        >
          {({ connectionItems }) => (
            <Faces
              people={connectionItems.map(({ displayName, ...member }) => ({
                ...member,
                name: displayName ?? '',
              }))}
              count={count}
            />
          )}
        </ClubMembersConnectionLoader>
      ) : (
        <Faces people={members} count={count} />
      )}
    </MeetupFact>
  )
}
