import { type PropsWithChildren, useEffect, useEffectEvent, useMemo, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { getClubsRootPath } from '@/core/navigation/routes/clubPaths'
import { QueryKeys } from '@/core/navigation/routes/QueryKeys'
import { useNavigate, useReadLocation } from '@/core/navigation/useNavigate'
import { useRouter } from '@/core/navigation/useRouter'
import { mergeQuery } from '@/core/url/query'
import { type ClubsPageState, ClubsPageStateContext } from './ClubsPageStateContext'
import { ClubsPageStore } from './ClubsPageStore'
import { removeFromMyClubs } from './removeFromMyClubs'
import { useAddressedClubId } from './useAddressedClubId'

const { clubId: CLUB_ID, feed, textChannel } = QueryKeys.clubs

/** The parts of an address that name a slide. They are removed when the group changes, which closes the slide. */
const ABOUT_SLIDES = Object.fromEntries(
  [feed, textChannel].flatMap((keys) => Object.values(keys).map((key) => [key, undefined])),
)

interface Props extends PropsWithChildren {
  userId: string
  /** The ids of the person's groups. Pass the same array until they change. */
  clubIds: readonly string[]
  /** Pass the same function on each render. */
  showCreateClub: () => void
}

/** Decides which group the groups tab shows: the one in the address, or else the last one, or else the first. */
export function ClubsPageStateProvider({ userId, clubIds, showCreateClub, children }: Props) {
  const navigate = useNavigate()
  const readLocation = useReadLocation()
  const environment = useRelayEnvironment()
  const addressed = useAddressedClubId()
  const [currentClubId, setCurrentClubId] = useState(
    () => addressed || ClubsPageStore.getCurrentClubId(userId) || clubIds[0] || null,
  )
  const { key } = useRouter().location
  const [latestKey, setLatestKey] = useState(key)
  // A step back leads to what was shown there, even if the address names no group. That may have been the welcome.
  const [shownByKey] = useState(() => new Map<string, string | null>())
  if (key !== latestKey) {
    setLatestKey(key)
    const shown = shownByKey.get(key)
    if (!addressed && shown !== undefined) setCurrentClubId(shown)
  }
  if (addressed && addressed !== currentClubId) setCurrentClubId(addressed)
  useEffect(() => void shownByKey.set(key, currentClubId), [shownByKey, key, currentClubId])
  useEffect(() => ClubsPageStore.setCurrentClubId(userId, currentClubId), [userId, currentClubId])

  const { isActivePage } = useQuillmarPage()
  const [lostClubId, setLostClubId] = useState<string | null>(null)
  const isAddressed = Boolean(addressed)
  const state = useMemo((): ClubsPageState => {
    const changeCurrentClub = (clubId: string) => {
      setCurrentClubId(clubId || null)
      const query = { ...ABOUT_SLIDES, [CLUB_ID]: clubId || undefined }
      const search = mergeQuery(query, readLocation().search)
      navigate({ pathname: getClubsRootPath(), search }, { replace: true })
    }
    return {
      clubIds,
      currentClubId,
      isAddressed,
      changeCurrentClub,
      clearCurrentClub: () => changeCurrentClub(''),
      removeClub(lostId) {
        removeFromMyClubs(environment, lostId)
        setLostClubId(lostId)
      },
      showCreateClub,
    }
  }, [currentClubId, isAddressed, clubIds, showCreateClub, environment, navigate, readLocation])

  const leaveLostClub = useEffectEvent(() => {
    if (lostClubId === currentClubId) state.changeCurrentClub(clubIds.find((id) => id !== lostClubId) ?? '')
    setLostClubId(null)
  })
  useEffect(() => {
    // The response may come late. While another tab is open, the address is not this page's to change.
    if (lostClubId && isActivePage) leaveLostClub()
  }, [lostClubId, isActivePage])
  return <ClubsPageStateContext value={state}>{children}</ClubsPageStateContext>
}
