import { type ReactNode, useState } from 'react'
import styles from './ClubEventMemberPicker.module.css'
import { ClubMembersConnectionLoader } from './ClubMembersConnectionLoader'
import { type MemberChoice, MemberSelect } from './MemberSelect'

interface Props extends MemberChoice {
  clubId: string
  /** Stands above the list. */
  start?: ReactNode
}

/** Chooses who of a club is invited to a meetup. It fills its parent. */
export default function ClubEventMemberPicker({ clubId, start, ...choice }: Props) {
  const [isSearching, setIsSearching] = useState(false)
  return (
    <div className={styles.picker}>
      {start}
      <div className={styles.list}>
        <ClubMembersConnectionLoader clubId={clubId} disablePagination={isSearching}>
          {(list) => (
            <MemberSelect
              {...choice}
              clubId={clubId}
              list={list}
              isSearching={isSearching}
              setIsSearching={setIsSearching}
            />
          )}
        </ClubMembersConnectionLoader>
      </div>
    </div>
  )
}
