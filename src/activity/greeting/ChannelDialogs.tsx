import { useState } from 'react'
import { graphql } from 'react-relay'
import type { ChannelDialogs_me$key } from '@/__generated__/ChannelDialogs_me.graphql'
import type { ChannelDialogs_realityChannel$key } from '@/__generated__/ChannelDialogs_realityChannel.graphql'
import { useCoachmarkIntent } from '@/accounts/hints/CoachmarkIntentContext'
import { InteractionHistoryKey } from '@/accounts/interactions/InteractionHistoryKey'
import { useUserInteraction } from '@/accounts/interactions/UserInteractionContext'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { UserAttribute } from '@/core/flags/UserAttribute'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { lazyPart } from '@/core/loading/lazyPart'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { determineActivityCenterToRender } from '../channels/determineActivityCenterToRender'
import { AnnouncementDialog } from './AnnouncementDialog'
import { EmailNotificationsHint } from './EmailNotificationsHint'
import { findGreeting, getAnnouncementKey, getBannerKey } from './greetings'
import { OnboardRealityChannel } from './OnboardRealityChannel'

const CACLModal = lazyPart(() => import('./CACLModal'))

interface Props {
  me: ChannelDialogs_me$key
  realityChannel: ChannelDialogs_realityChannel$key
}

/** The dialogs that each person sees once in a channel, one after the other. */
export function ChannelDialogs(props: Props) {
  const { remoteConfigFlags } = useFragmentData(
    graphql`
      fragment ChannelDialogs_me on User {
        remoteConfigFlags
      }
    `,
    props.me,
  )
  const channel = useFragmentData(
    graphql`
      fragment ChannelDialogs_realityChannel on RealityChannel {
        id
        metadata {
          isFirstParty
          game
        }
        welcomeBanner {
          title
        }
        sources {
          announcements {
            id
            ...AnnouncementDialog_announcement
          }
        }
        ...OnboardRealityChannel_realityChannel
      }
    `,
    props.realityChannel,
  )
  const { hasSeen, markInteraction } = useUserInteraction()
  const { hasFeatureFlag } = useFeatureFlags()
  const { isIntentPending } = useCoachmarkIntent()
  const isInFront = useQuillmarPage().isInteractive && !isIntentPending

  const greet = (isSwitch: boolean) => {
    const { hasBanner, announcement } = findGreeting(channel, hasSeen, isSwitch)
    return {
      channelId: channel.id,
      isBannerOpen: hasBanner,
      announcement,
      isAnnouncing: Boolean(announcement),
    }
  }
  const [greeting, setGreeting] = useState(() => greet(false))
  if (greeting.channelId !== channel.id) setGreeting(greet(true))
  const { isBannerOpen, announcement, isAnnouncing } = greeting

  const [isCandidateAsked, setIsCandidateAsked] = useState(false)
  const isCandidate =
    remoteConfigFlags.includes(UserAttribute.IS_CA_CL_CANDIDATE) &&
    hasFeatureFlag(FeatureFlag.SHOW_CA_CL_MODAL)
  const canAskCandidate =
    isCandidate &&
    !isCandidateAsked &&
    !hasSeen(InteractionHistoryKey.HAS_SEEN_CA_CL_MODAL) &&
    determineActivityCenterToRender(channel) === 'MRL'
  const isGreeted = isInFront && !isBannerOpen && !isAnnouncing

  return (
    <>
      <OnboardRealityChannel
        isOpen={isInFront && isBannerOpen}
        realityChannel={channel}
        onSubmit={() => {
          setGreeting({ ...greeting, isBannerOpen: false })
          markInteraction(getBannerKey(channel))
        }}
      />
      <AnnouncementDialog
        isOpen={isInFront && !isBannerOpen && isAnnouncing}
        announcement={announcement}
        onSubmit={() => {
          setGreeting({ ...greeting, isAnnouncing: false })
          if (announcement) markInteraction(getAnnouncementKey(announcement))
        }}
      />
      {isCandidate && (
        <CACLModal isOpen={isGreeted && canAskCandidate} onClose={() => setIsCandidateAsked(true)} />
      )}
      <EmailNotificationsHint disabled={!isGreeted || canAskCandidate} />
    </>
  )
}
