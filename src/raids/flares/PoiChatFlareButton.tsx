import { graphql } from 'react-relay'
import type { PoiChatFlareButton_mapObject$key } from '@/__generated__/PoiChatFlareButton_mapObject.graphql'
import type { PoiChatFlareButton_me$key } from '@/__generated__/PoiChatFlareButton_me.graphql'
import { InteractionHistoryKey } from '@/accounts/interactions/InteractionHistoryKey'
import { useUserInteraction } from '@/accounts/interactions/UserInteractionContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useMyTopicId } from '@/core/realtime/PushGatewayContext'
import { useTopicRefresh } from '@/core/realtime/useTopicRefresh'
import { padTwoDigits } from '@/core/text/padTwoDigits'
import { Countdown } from '@/core/time/Countdown'
import { toDeviceTime } from '@/core/time/toDeviceTime'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { useDialog } from '@/ui/dialogs/useDialog'
import { FLARE_MAP_ICON_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { FlareNotificationsModal } from './FlareNotificationsModal'
import styles from './PoiChatFlareButton.module.css'
import { useOwnFlare } from './useOwnFlare'

const PICTURE = { ...FLARE_MAP_ICON_IMAGE, width: 24, height: 24 }

interface Props {
  me: PoiChatFlareButton_me$key
  /** The gym. */
  mapObject: PoiChatFlareButton_mapObject$key
}

/** Lights the person's flare at a gym, moves it there or puts it out. */
export default function PoiChatFlareButton(props: Props) {
  const { t } = useTranslation()
  const { hasSeen } = useUserInteraction()
  const { mrlBeacon } = useFragmentData(
    graphql`
      fragment PoiChatFlareButton_me on User {
        mrlBeacon {
          id
          dropId
          expiresAt
        }
      }
    `,
    props.me,
  )
  const mapObject = useFragmentData(
    graphql`
      fragment PoiChatFlareButton_mapObject on MapObject {
        id
        mrlGym {
          location {
            latitude
            longitude
          }
        }
      }
    `,
    props.mapObject,
  )
  const { isBusy, lightFlare, removeFlare } = useOwnFlare(mrlBeacon, mapObject)
  // Asks again for flares that were lit or put out while there was no connection.
  useTopicRefresh(useMyTopicId())

  const notice = useDialog((_, controls) => (
    <FlareNotificationsModal {...controls} handleLightFlare={lightFlare} />
  ))
  const moveQuestion = useDialog((_, controls) => (
    <UIDialog {...controls} type="floating-center">
      <ConfirmationDialogView
        title={t('MOVE_FLARE')}
        description={t('THIS_WILL_REMOVE_YOUR_CURRENT_FLARE')}
        onCancel={controls.close}
        cancelBtnText={t('CANCEL')}
        onConfirm={lightFlare}
        onConfirmSuccess={controls.close}
        confirmBtnText={t('YES_MOVE')}
        confirmBtnColor="primary"
      />
    </UIDialog>
  ))

  const isHere = mrlBeacon?.dropId === mapObject.id
  const handleFlareClick = () => {
    if (isHere) return removeFlare()
    if (mrlBeacon) return moveQuestion.open()
    if (hasSeen(InteractionHistoryKey.DONT_SHOW_FLARE_NOTIFICATION_MODAL)) return lightFlare()
    notice.open()
  }
  return (
    <>
      <UIAsyncButton
        fill="outline"
        color="secondary"
        size="small"
        className={styles.button}
        isBusy={isBusy}
        btnContentClassName={styles.content}
        uiButtonSlots={
          <span className={isHere ? styles.crossed : undefined}>
            <UIImage src={PICTURE} alt={t('FLARE')} className={styles.picture} />
          </span>
        }
        onClick={handleFlareClick}
      >
        {t(isHere ? 'REMOVE_FLARE' : 'LIGHT_FLARE')}
        {isHere && (
          <Countdown key={mrlBeacon.id} countdownTime={toDeviceTime(mrlBeacon.expiresAt)} format="mm-ss">
            {({ remaining: { minutes, seconds } }) => (
              <span className={styles.time}>{`${minutes}:${padTwoDigits(seconds)}`}</span>
            )}
          </Countdown>
        )}
      </UIAsyncButton>
      {notice.dialog}
      {moveQuestion.dialog}
    </>
  )
}
