import { type ReactNode, useRef } from 'react'
import { graphql } from 'react-relay'
import type { RealityChannelActivityCenterPage_realityChannel$key } from '@/__generated__/RealityChannelActivityCenterPage_realityChannel.graphql'
import { AnalyticsProvider } from '@/core/analytics/AnalyticsProvider'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import type { LatLng } from '@/core/geo/LatLng'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { classNames } from '@/ui/classNames'
import { PageContent } from '@/ui/pages/PageContent'
import { determineActivityCenterToRender } from '../channels/determineActivityCenterToRender'
import { ActivityCenterViewport } from '../frame/ActivityCenterViewport'
import { ActivityCenterHero } from '../frame/hero/ActivityCenterHero'
import { LatestPositionContext } from '../frame/states/LatestPositionContext'
import { ACTIVITY_CENTER_CONTENTS } from './ACTIVITY_CENTER_CONTENTS'
import { ActivityCenterPageLayout } from './ActivityCenterPageLayout'
import { ActivityCenterTour } from './ActivityCenterTour'
import { ActivityCenterUrlActions } from './ActivityCenterUrlActions'
import { getGameTheme } from './getGameTheme'
import styles from './RealityChannelActivityCenterPage.module.css'

const VIEW = { view: 'activity_center' }

interface Props {
  selectedRealityChannel: RealityChannelActivityCenterPage_realityChannel$key
  toggle?: ReactNode
  /** Selects the first channel of that game. Nothing happens when there is none, or no other one to select. */
  changeRealityChannelForGame?: (game: unknown) => void
}

/** What is going on around the person in a reality channel. */
export default function RealityChannelActivityCenterPage({
  selectedRealityChannel,
  toggle,
  changeRealityChannelForGame,
}: Props) {
  const channel = useFragmentData(
    graphql`
      fragment RealityChannelActivityCenterPage_realityChannel on RealityChannel {
        id
        name
        iconURL
        sources {
          name
          dropTypes
        }
        metadata {
          splashImageUrl
          game
          isFirstParty
        }
      }
    `,
    selectedRealityChannel,
  )
  const { id, name, iconURL, sources, metadata } = channel
  const game = metadata?.game ?? ''
  const hasGameTheme = useFeatureFlags().hasFeatureFlag(FeatureFlag.AC_UI_REFRESH)
  const latestPosition = useRef<LatLng>(undefined)
  const Content = ACTIVITY_CENTER_CONTENTS[determineActivityCenterToRender(channel)]
  return (
    <div className={classNames(styles.page, hasGameTheme && getGameTheme(game))}>
      <ActivityCenterPageLayout>
        <ActivityCenterUrlActions
          realityChannelId={id}
          sources={sources}
          changeRealityChannelForGame={changeRealityChannelForGame}
        />
        <ActivityCenterTour />
        <AnalyticsProvider contextArgs={VIEW}>
          <LatestPositionContext value={latestPosition}>
            {/* Keyed, so that another channel starts at the top and doesn't wait for the last one's refresh. */}
            <ActivityCenterViewport key={id}>
              <ActivityCenterHero
                realityChannelName={name}
                realityChannelIcon={iconURL ?? ''}
                heroImage={metadata?.splashImageUrl ?? ''}
                toggle={toggle}
              />
              <div className={styles.content}>
                <PageContent>
                  <Content realityChannelId={id} game={game} sources={sources} />
                </PageContent>
              </div>
            </ActivityCenterViewport>
          </LatestPositionContext>
        </AnalyticsProvider>
      </ActivityCenterPageLayout>
    </div>
  )
}
