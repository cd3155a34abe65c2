import hydration, { type App_hydrate_Query } from '@/__generated__/App_hydrate_Query.graphql'
import sessionCheck from '@/__generated__/checkSession_Query.graphql'
import list, {
  type DefaultActivityCenterQR_page_Query,
} from '@/__generated__/DefaultActivityCenterQR_page_Query.graphql'
import type { DmChannelFetcher_Query } from '@/__generated__/DmChannelFetcher_Query.graphql'
import type { EventDetailsQR_Query } from '@/__generated__/EventDetailsQR_Query.graphql'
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
import { askEarly } from '@/core/graphql/earlyAnswers'
import { isEmbedded } from '@/core/host/hostBridge'
import { isWebAccessUnlocked } from '../boot/isWebAccessUnlocked'
import { letInSession } from '../boot/letInSession'

/** The addresses of the first tab, with the channel that they name and whether they show its map. */
const FIRST_TAB = /^\/(?:map|activity-center(?:\/([^/]+))?(\/map)?)?$/

/** The address of a meetup that a game has opened alone. */
const MEETUP = /^\/experience\/meetup\/([^/]+)$/

async function askForMeetup(eventId: string) {
  // Only here, so that nobody else has to load it.
  const { default: meetup } = await import('@/__generated__/EventDetailsQR_Query.graphql')
  askEarly<EventDetailsQR_Query>(meetup, { eventId, clubId: '', hasClubId: false })
}

/** The address of a conversation that Grimhollow has opened. */
const CONVERSATION = /^\/experience\/grh\/messages\/channel\/([^/]+)$/

async function askForConversation(channelId: string) {
  const { default: conversation } = await import('@/__generated__/DmChannelFetcher_Query.graphql')
  askEarly<DmChannelFetcher_Query>(conversation, { channelId })
}

async function askForChannels(position: ReturnType<typeof findEarlyPosition>) {
  if (isEmbedded) {
    const answer = await askEarly<MapAndActivities_embed_page_Query>(pageOfHostGame, getHostGameVariables())
    return answer?.realityChannelForEmbedGame ? [answer.realityChannelForEmbedGame] : []
  }
  const found = await position
  if (!found) return []
  const variables = getPageVariables(await findBounds(async () => found))
  return (await askEarly<MapAndActivities_page_Query>(page, variables))?.realityChannelsInLatLngBounds ?? []
}

/**
 * Asks the backend for what the signed-in app begins with, while most of the app's code is still on its way. Nobody
 * depends on it: each component sends its own query if there is no answer for it.
 */
export async function askFirstQuestions(): Promise<void> {
  askEarly(sessionCheck, {})
  const hydrated = askEarly<App_hydrate_Query>(hydration, {})

  const { pathname } = window.location
  const isLetIn = isEmbedded || IS_DEBUG_BUILD || isWebAccessUnlocked() || letInSession.isPresent()
  const [, eventId] = MEETUP.exec(pathname) ?? []
  if (eventId && isLetIn) return askForMeetup(decodeURIComponent(eventId))

  const [, channelId] = CONVERSATION.exec(pathname) ?? []
  if (channelId && isLetIn) return askForConversation(decodeURIComponent(channelId))

  const [path, addressedId, isMap] = FIRST_TAB.exec(pathname) ?? []
  if (path === undefined) return
  const position = findEarlyPosition()
  if (!isLetIn) return
  const channels = await askForChannels(position)
  if (isMap || !path.startsWith('/activity-center')) return

  const id = isEmbedded ? channels[0]?.id : (addressedId ?? SelectedRealityChannelStore.read()?.id)
  const channel = channels.find((channel) => channel.id === id)
  const [found, settings] = [await position, (await hydrated)?.clientSetting.mapPageClientSettings]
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
  askEarly<DefaultActivityCenterQR_page_Query>(list, variables)
}
