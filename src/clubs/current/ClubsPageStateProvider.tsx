import { type PropsWithChildren, useEffect, useMemo, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { getClubPath, getClubsRootPath } from '@/core/navigation/routes/clubPaths'
import { QueryKeys } from '@/core/navigation/routes/QueryKeys'
import { useNavigate, useReadLocation } from '@/core/navigation/useNavigate'
import { mergeQuery } from '@/core/url/query'
import { type ClubsPageState, ClubsPageStateContext } from './ClubsPageStateContext'
import { ClubsPageStore } from './ClubsPageStore'
import { markClubLost } from './markClubLost'
import { useAddressedClubId } from './useAddressedClubId'

const { clubId: CLUB_ID } = QueryKeys.clubs

interface Props extends PropsWithChildren {
  userId: string
  /** The ids of the person's groups; the same array as long as they are the same. */
  clubIds: readonly string[]
  /** The same function at each render. */
  showCreateClub: () => void
}

/** Knows which group the groups' tab shows: the one in the address, else the last one, else the first of all. */
export function ClubsPageStateProvider({ userId, clubIds, showCreateClub, children }: Props) {
  const navigate = useNavigate()
  const readLocation = useReadLocation()
  const environment = useRelayEnvironment()
  const addressed = useAddressedClubId()
  const [currentClubId, setCurrentClubId] = useState(
    () => addressed || ClubsPageStore.getCurrentClubId(userId) || clubIds[0] || null,
  )
  if (addressed && addressed !== currentClubId) setCurrentClubId(addressed)
  useEffect(() => ClubsPageStore.setCurrentClubId(userId, currentClubId), [userId, currentClubId])

  const isAddressed = Boolean(addressed)
  const state = useMemo((): ClubsPageState => {
    const clearCurrentClub = (updateAddress = true) => {
      setCurrentClubId(null)
      if (!updateAddress) return
      const search = mergeQuery({ [CLUB_ID]: undefined }, readLocation().search)
      navigate({ pathname: getClubsRootPath(), search }, { replace: true })
    }
    const changeCurrentClub = (clubId: string, updateAddress = false) => {
      if (!clubId) return clearCurrentClub(updateAddress)
      setCurrentClubId(clubId)
      if (updateAddress) navigate(getClubPath(clubId), { replace: true, keepSearch: true })
    }
    return {
      clubIds,
      currentClubId,
      isAddressed,
      isMine: (clubId) => clubIds.includes(clubId),
      changeCurrentClub,
      clearCurrentClub,
      loseClub(lostId) {
        markClubLost(environment, lostId)
        if (lostId === currentClubId) changeCurrentClub(clubIds.find((id) => id !== lostId) ?? '', true)
      },
      showCreateClub,
    }
  }, [currentClubId, isAddressed, clubIds, showCreateClub, environment, navigate, readLocation])
  return <ClubsPageStateContext value={state}>{children}</ClubsPageStateContext>
}
