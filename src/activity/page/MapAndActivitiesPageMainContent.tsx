import calendar from 'ionicons/svg/calendar.svg?raw'
import { useTranslation } from 'react-i18next'
import { graphql } from 'react-relay'
import type { MapAndActivitiesPageMainContent_activeQuillmarLiveEvents$key } from '@/__generated__/MapAndActivitiesPageMainContent_activeQuillmarLiveEvents.graphql'
import type { MapAndActivitiesPageMainContent_selectedRealityChannel$key } from '@/__generated__/MapAndActivitiesPageMainContent_selectedRealityChannel.graphql'
import { useRefresh } from '@/core/graphql/QueryViewContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { FLARE_HI_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { PictureList } from '@/ui/pages/PictureList'
import { PictureNote } from '@/ui/pages/PictureNote'
import { UITabPane } from '@/ui/pages/UITabPane'
import { UIAvatar } from '@/ui/people/UIAvatar'
import { UIIcon } from '@/ui/text/UIIcon'
import { UIText } from '@/ui/text/UIText'
import styles from './MapAndActivitiesPageMainContent.module.css'

interface Props {
  /** Null when the channel has nothing where the person is. */
  selectedRealityChannel: MapAndActivitiesPageMainContent_selectedRealityChannel$key | null
  activeQuillmarLiveEvents: MapAndActivitiesPageMainContent_activeQuillmarLiveEvents$key
  /** Selects a channel that is there. Without it, only the page's own question is asked again. */
  findChannel?: () => Promise<void>
}

/** What goes on in the selected reality channel. */
export default function MapAndActivitiesPageMainContent({
  selectedRealityChannel,
  activeQuillmarLiveEvents,
  findChannel,
}: Props) {
  const { t } = useTranslation()
  const refresh = useRefresh()
  const channel = useFragmentData(
    graphql`
      fragment MapAndActivitiesPageMainContent_selectedRealityChannel on RealityChannel {
        name
        iconURL
      }
    `,
    selectedRealityChannel,
  )
  const events = useFragmentData(
    graphql`
      fragment MapAndActivitiesPageMainContent_activeQuillmarLiveEvents on QuillmarLiveEvent
      @relay(plural: true) {
        id
        modalTitle
        modalSubtitle
        modalHeadingImageUrl
      }
    `,
    activeQuillmarLiveEvents,
  )
  if (!channel) {
    return <ErrorPanel errorMessage={t('ACTIVITY_CENTER_PAGE_LOAD_ERROR')} reload={findChannel ?? refresh} />
  }

  const renderChannel = () => (
    <span className={styles.channel}>
      <UIAvatar avatarUrl={channel.iconURL} name={channel.name} size={32} avatarStyle="square" />
      <UIText variant="h3" weight="bold" color="dark" textOverflow="ellipsis">
        {channel.name}
      </UIText>
    </span>
  )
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
    <UITabPane renderHeaderTitle={renderChannel}>
      {items.length > 0 ? (
        <>
          <h2>
            <UIText variant="h3" weight="bold" color="dark">
              {t('LIVE_EVENTS')}
            </UIText>
          </h2>
          <PictureList items={items} />
        </>
      ) : (
        <PictureNote picture={<UIImage src={FLARE_HI_IMAGE} width={160} />}>
          {t('NO_LIVE_EVENTS')}
        </PictureNote>
      )}
    </UITabPane>
  )
}
