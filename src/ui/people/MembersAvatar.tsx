import { type Person, usePeople } from './PeopleContext'
import { SplitAvatar } from './SplitAvatar'

export interface MembersAvatarProps {
  members: readonly Person[]
  /** In px. */
  size: number
}

/** The picture of a group without a photo, made of its members' pictures. */
export function MembersAvatar(props: MembersAvatarProps) {
  const { GroupAvatar = OwnPictures } = usePeople()
  return <GroupAvatar {...props} />
}

const OwnPictures = ({ members, size }: MembersAvatarProps) => (
  <SplitAvatar avatarUrls={members.map(({ avatarUrl }) => avatarUrl ?? '')} size={size} />
)
