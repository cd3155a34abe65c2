import calendar from 'ionicons/svg/calendar.svg?raw'
import { useTranslation } from 'react-i18next'
import { graphql } from 'react-relay'
import type { RealityChannelActivityCenterPage_Query } from '@/__generated__/RealityChannelActivityCenterPage_Query.graphql'
import type { RealityChannelActivityCenterPage_realityChannel$key } from '@/__generated__/RealityChannelActivityCenterPage_realityChannel.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { FLARE_HI_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { PictureList } from '@/ui/lists/PictureList'
import { PictureNote } from '@/ui/pages/PictureNote'
import { SectionTitle } from '@/ui/pages/SectionTitle'
import { UIPane } from '@/ui/pages/UIPane'
import { UIAvatar } from '@/ui/people/UIAvatar'
import { UIIcon } from '@/ui/text/UIIcon'
import { MyMeetups } from './MyMeetups'
import styles from './RealityChannelActivityCenterPage.module.css'

type LiveEvents = RealityChannelActivityCenterPage_Query['response']['activeQuillmarLiveEvents']

function LiveEventList({ events }: { events: LiveEvents }) {
  const { t } = useTranslation()
  if (!events.length) {
    return (
      <PictureNote picture={<UIImage src={FLARE_HI_IMAGE} width={160} />}>{t('NO_LIVE_EVENTS')}</PictureNote>
    )
  }
  const items = events.map(({ id, modalTitle, modalSubtitle, modalHeadingImageUrl }) => ({
    id,
    name: modalTitle,
    details: modalSubtitle,
    picture: (
      <UIAvatar
        avatarUrl={modalHeadingImageUrl}
        size={72}
        avatarStyle="roundedSquare"
        avatarContent={!modalHeadingImageUrl && <UIIcon icon={calendar} size={32} color="white" />}
      />
    ),
  }))
  return (
    <>
      <SectionTitle>{t('LIVE_EVENTS')}</SectionTitle>
      <PictureList items={items} />
    </>
  )
}

interface Props {
  selectedRealityChannel: RealityChannelActivityCenterPage_realityChannel$key
}

/** What goes on in a reality channel. */
export default function RealityChannelActivityCenterPage({ selectedRealityChannel }: Props) {
  const { metadata } = useFragmentData(
    graphql`
      fragment RealityChannelActivityCenterPage_realityChannel on RealityChannel {
        metadata {
          game
        }
      }
    `,
    selectedRealityChannel,
  )
  return (
    <UIPane>
      <div className={styles.column}>
        <MyMeetups />
        <QueryView<RealityChannelActivityCenterPage_Query>
          query={graphql`
            query RealityChannelActivityCenterPage_Query(
              $activeQuillmarLiveEventsInput: ActiveQuillmarLiveEventInput!
            ) {
              activeQuillmarLiveEvents(input: $activeQuillmarLiveEventsInput) {
                id
                modalTitle
                modalSubtitle
                modalHeadingImageUrl
              }
            }
          `}
          variables={{ activeQuillmarLiveEventsInput: { game: metadata?.game ?? '' } }}
        >
          {({ activeQuillmarLiveEvents }) => <LiveEventList events={activeQuillmarLiveEvents} />}
        </QueryView>
      </div>
    </UIPane>
  )
}
