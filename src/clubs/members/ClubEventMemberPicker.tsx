import type { ReactNode } from 'react'
import listBelow from '@/ui/lists/listBelow.module.css'
import { ClubMembersConnectionLoader } from './ClubMembersConnectionLoader'
import { type MemberChoice, MemberSelect } from './MemberSelect'
import { useMemberSearch } from './useMemberSearch'

interface Props extends MemberChoice {
  clubId: string
  /** Shown above the list. */
  start?: ReactNode
}

/** Selects which members of a club are invited to a meetup. Fills its parent. */
export default function ClubEventMemberPicker({ clubId, start, ...choice }: Props) {
  const search = useMemberSearch(clubId)
  return (
    <div className={listBelow.column}>
      {start}
      <div className={listBelow.list}>
        <ClubMembersConnectionLoader
          clubId={clubId}
          filterOutBlockedUsers
          disablePagination={search.searchedText !== ''}
        >
          {(list) => <MemberSelect {...choice} list={list} search={search} />}
        </ClubMembersConnectionLoader>
      </div>
    </div>
  )
}
