import calendar from 'ionicons/svg/calendar.svg?raw'
import { useTranslation } from 'react-i18next'
import { graphql } from 'react-relay'
import type { MapAndActivitiesPageMainContent_activeQuillmarLiveEvents$key } from '@/__generated__/MapAndActivitiesPageMainContent_activeQuillmarLiveEvents.graphql'
import { useRefresh } from '@/core/graphql/QueryViewContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { FLARE_HI_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { PictureList } from '@/ui/lists/PictureList'
import { PictureNote } from '@/ui/pages/PictureNote'
import { SectionTitle } from '@/ui/pages/SectionTitle'
import { UIAvatar } from '@/ui/people/UIAvatar'
import { UIIcon } from '@/ui/text/UIIcon'

interface Props {
  /** The selected channel has something where the person is. */
  isChannelHere: boolean
  activeQuillmarLiveEvents: MapAndActivitiesPageMainContent_activeQuillmarLiveEvents$key
  /** Selects a channel that is there. Without it, only the page's own query is sent again. */
  findChannel?: () => Promise<void>
}

/** What goes on in the selected reality channel. */
export default function MapAndActivitiesPageMainContent({
  isChannelHere,
  activeQuillmarLiveEvents,
  findChannel,
}: Props) {
  const { t } = useTranslation()
  const refresh = useRefresh()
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
  if (!isChannelHere) {
    const reload = findChannel ?? (() => refresh())
    return <ErrorPanel errorMessage={t('ACTIVITY_CENTER_PAGE_LOAD_ERROR')} reload={reload} />
  }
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
