import { graphql } from 'react-relay'
import type { QuillmarLiveEventCard_quillmarLiveEvent$key } from '@/__generated__/QuillmarLiveEventCard_quillmarLiveEvent.graphql'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { classNames } from '@/ui/classNames'
import { EventIcon } from '@/ui/icons/EventIcon'
import { UIImage } from '@/ui/images/UIImage'
import { UIText } from '@/ui/text/UIText'
import { ActivityCenterSlideId } from '../frame/slides/ActivityCenterSlideId'
import { useActivityCenterView } from '../frame/slides/ActivityCenterViewContext'
import styles from './QuillmarLiveEventCard.module.css'

/** A game's live event. A tap shows the community's meetups for it. */
export function QuillmarLiveEventCard(props: {
  quillmarLiveEvent: QuillmarLiveEventCard_quillmarLiveEvent$key
}) {
  const { id, modalTitle, modalSubtitle, modalHeadingImageUrl } = useFragmentData(
    graphql`
      fragment QuillmarLiveEventCard_quillmarLiveEvent on QuillmarLiveEvent {
        id
        modalTitle
        modalSubtitle
        modalHeadingImageUrl
      }
    `,
    props.quillmarLiveEvent,
  )
  const { showView, setCurrentQuillmarLiveEvent } = useActivityCenterView()
  const { trackClientAction } = useAnalytics()
  const open = () => {
    setCurrentQuillmarLiveEvent({ id, modalTitle })
    void trackClientAction('ViewCommunityEventList', { entryPoint: 'CommunityEventCardList' })
    showView(ActivityCenterSlideId.MRL_COMMUNITY_EVENTS)
  }
  const text = (
    <>
      <UIText variant="h3" weight="bold" className={styles.title}>
        {modalTitle}
      </UIText>
      <UIText variant="subtitle1" weight="medium" className={styles.subtitle}>
        {modalSubtitle}
      </UIText>
    </>
  )
  return (
    <button
      type="button"
      className={classNames(styles.card, modalHeadingImageUrl ? styles.pictured : styles.plain)}
      onClick={open}
    >
      {modalHeadingImageUrl ? (
        <>
          <UIImage src={modalHeadingImageUrl} className={styles.picture} />
          <span className={styles.text}>{text}</span>
        </>
      ) : (
        <>
          <EventIcon width={26} height={26} />
          {text}
        </>
      )}
    </button>
  )
}
