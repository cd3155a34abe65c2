import type { ReactNode } from 'react'
import { graphql } from 'react-relay'
import type { RealityChannelActivityCenterPage_realityChannel$key } from '@/__generated__/RealityChannelActivityCenterPage_realityChannel.graphql'
import { AnalyticsProvider } from '@/core/analytics/AnalyticsProvider'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { PageContent } from '@/ui/pages/PageContent'
import { ActivityCenterViewport } from '../frame/ActivityCenterViewport'
import { ActivityCenterHero } from '../frame/hero/ActivityCenterHero'
import { determineActivityCenterToRender } from '../page/determineActivityCenterToRender'
import { ACTIVITY_CENTER_CONTENTS } from './ACTIVITY_CENTER_CONTENTS'
import { ActivityCenterPageLayout } from './ActivityCenterPageLayout'
import styles from './RealityChannelActivityCenterPage.module.css'

const VIEW = { view: 'activity_center' }

interface Props {
  selectedRealityChannel: RealityChannelActivityCenterPage_realityChannel$key
  toggle: ReactNode
}

/** What goes on around the person in a reality channel. */
export default function RealityChannelActivityCenterPage({ selectedRealityChannel, toggle }: Props) {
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
  const Content = ACTIVITY_CENTER_CONTENTS[determineActivityCenterToRender(channel)]
  return (
    <ActivityCenterPageLayout>
      <AnalyticsProvider contextArgs={VIEW}>
        {/* Another channel begins at its top, and waits for no refresh of the one before. */}
        <ActivityCenterViewport key={id}>
          <ActivityCenterHero
            realityChannelName={name}
            realityChannelIcon={iconURL ?? ''}
            heroImage={metadata?.splashImageUrl ?? ''}
            toggle={toggle}
          />
          <div className={styles.content}>
            <PageContent>
              <Content realityChannelId={id} game={metadata?.game ?? ''} sources={sources} />
            </PageContent>
          </div>
        </ActivityCenterViewport>
      </AnalyticsProvider>
    </ActivityCenterPageLayout>
  )
}
