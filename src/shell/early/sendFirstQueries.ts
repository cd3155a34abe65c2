import hydration, { type App_hydrate_Query } from '@/__generated__/App_hydrate_Query.graphql'
import sessionCheck, { type checkSession_Query } from '@/__generated__/checkSession_Query.graphql'
import list, {
  type DefaultActivityCenterQR_page_Query,
} from '@/__generated__/DefaultActivityCenterQR_page_Query.graphql'
import type { DmChannelFetcher_Query } from '@/__generated__/DmChannelFetcher_Query.graphql'
import type { EventDetailsQR_Query } from '@/__generated__/EventDetailsQR_Query.graphql'
import everywhere, {
  type fetchGloballyAvailableRealityChannels_Query,
} from '@/__generated__/fetchGloballyAvailableRealityChannels_Query.graphql'
import pageOfHostGame, {
  type MapAndActivities_embed_page_Query,
} from '@/__generated__/MapAndActivities_embed_page_Query.graphql'
import page, { type MapAndActivities_page_Query } from '@/__generated__/MapAndActivities_page_Query.graphql'
import { determineActivityCenterToRender } from '@/activity/channels/determineActivityCenterToRender'
import { SelectedRealityChannelStore } from '@/activity/channels/SelectedRealityChannelStore'
import { getListVariables } from '@/activity/default/getListVariables'
import { findBounds } from '@/activity/page/findBounds'
import { getHostGameVariables, getPageVariables } from '@/activity/page/pageVariables'
import { IS_DEBUG_BUILD } from '@/core/config/build'
import { findEarlyPosition } from '@/core/device/earlyPosition'
import { EMPTY_BOUNDS } from '@/core/geo/bounds'
import { fetchEarly } from '@/core/graphql/earlyAnswers'
import { isEmbedded } from '@/core/host/hostBridge'
import { isWebAccessUnlocked } from '../boot/isWebAccessUnlocked'
import { letInSession } from '../boot/letInSession'
import { readFirstTab } from './readFirstTab'

/** The address of a meetup that a game has opened on its own. */
const MEETUP = /^\/experience\/meetup\/([^/]+)$/

async function askForMeetup(eventId: string) {
  // Only here, so that nobody else has to load it.
  const { default: meetup } = await import('@/__generated__/EventDetailsQR_Query.graphql')
  fetchEarly<EventDetailsQR_Query>(meetup, { eventId, clubId: '', hasClubId: false })
}

/** The address of a conversation that Grimhollow has opened. */
const CONVERSATION = /^\/experience\/grh\/messages\/channel\/([^/]+)$/

async function askForConversation(channelId: string) {
  const { default: conversation } = await import('@/__generated__/DmChannelFetcher_Query.graphql')
  fetchEarly<DmChannelFetcher_Query>(conversation, { channelId })
}

async function askForChannels(position: ReturnType<typeof findEarlyPosition>) {
  if (isEmbedded) {
    const answer = await fetchEarly<MapAndActivities_embed_page_Query>(pageOfHostGame, getHostGameVariables())
    return answer?.realityChannelForEmbedGame ? [answer.realityChannelForEmbedGame] : []
  }
  const found = await position
  if (!found) return []
  const variables = getPageVariables(await findBounds(async () => found))
  return (await fetchEarly<MapAndActivities_page_Query>(page, variables))?.realityChannelsInLatLngBounds ?? []
}

/** Somebody who has not chosen a channel yet begins with this one. */
async function askForDefaultChannel() {
  const input = { bounds: EMPTY_BOUNDS }
  const answer = await fetchEarly<fetchGloballyAvailableRealityChannels_Query>(everywhere, { input })
  return answer?.realityChannelsInLatLngBounds[0]?.id
}

/**
 * Asks the backend for what the signed-in app needs to start, while most of the app's code is still loading. Nothing
 * depends on it: a component without an early answer sends its own query.
 */
export async function sendFirstQueries(): Promise<void> {
  const checked = fetchEarly<checkSession_Query>(sessionCheck, {})
  const hydrated = fetchEarly<App_hydrate_Query>(hydration, {})

  const { pathname } = window.location
  const firstTab = readFirstTab()
  const position = firstTab && findEarlyPosition()
  const isLetIn =
    isEmbedded ||
    IS_DEBUG_BUILD ||
    isWebAccessUnlocked() ||
    letInSession.isPresent() ||
    (await checked)?.me?.isSuperAdmin
  const [, eventId] = MEETUP.exec(pathname) ?? []
  if (eventId && isLetIn) return askForMeetup(decodeURIComponent(eventId))

  const [, channelId] = CONVERSATION.exec(pathname) ?? []
  if (channelId && isLetIn) return askForConversation(decodeURIComponent(channelId))

  if (!position || !isLetIn) return
  const defaultChannel = isEmbedded || SelectedRealityChannelStore.read() ? undefined : askForDefaultChannel()
  const channels = await askForChannels(position)
  if (!firstTab.isList) return

  const id = isEmbedded
    ? channels[0]?.id
    : (firstTab.channelId ?? SelectedRealityChannelStore.read()?.id ?? (await defaultChannel))
  const channel = channels.find((channel) => channel.id === id)
  const [found, settings] = [await position, (await hydrated)?.clientSetting?.mapPageClientSettings]
  if (!channel || !found || !settings) return
  const variables = getListVariables(
    {
      realityChannelId: channel.id,
      game: channel.metadata?.game ?? '',
      sources: channel.sources,
      isMorletta: determineActivityCenterToRender(channel).startsWith('MRL'),
    },
    (key) => settings[key],
    { lat: found.coords.latitude, lng: found.coords.longitude },
  )
  fetchEarly<DefaultActivityCenterQR_page_Query>(list, variables)
}
