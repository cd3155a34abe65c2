import { useEffect, useState } from 'react'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { OnMount } from '@/core/state/OnMount'
import { useCurrentLocation } from '@/location/position/CurrentLocationContext'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { UIButton } from '@/ui/buttons/UIButton'
import { REMOTE_RAID_PASS_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { UISpinner } from '@/ui/text/UISpinner'
import { useTeamUpEligibility } from '../eligibility/useTeamUpEligibility'
import { RaidCardContent } from '../RaidCardContent'
import styles from './TooFarFromGymScreen.module.css'

const PASS = { ...REMOTE_RAID_PASS_IMAGE, width: 28, height: 28 }

interface Props {
  /** The gym's id on the map. */
  dropId: string
  /** Whether the person may be at the gym after all, as their device only knows roughly where they are. */
  isUnclear: boolean
  hostWithRemotePass: () => void
  cancelHosting: (leavingSource: string) => void
}

/** Lets the person go closer, while the device is watched, or play with a remote pass. */
export function TooFarFromGymScreen({ dropId, isUnclear, hostWithRemotePass, cancelHosting }: Props) {
  const { t } = useTranslation()
  const { trackClientTeamUpAction } = useAnalytics()
  const { watchPosition } = useCurrentLocation()
  const isEligible = useTeamUpEligibility()
  const [isOnTheWay, setIsOnTheWay] = useState(false)
  useEffect(() => (isOnTheWay ? watchPosition() : undefined), [isOnTheWay, watchPosition])

  const track = (action: string) => void trackClientTeamUpAction(action, { dropId })
  const goCloser = () => {
    track('TeamUpV2HostDistanceValidationClickTravelCloser')
    setIsOnTheWay(true)
  }
  const takePass = async () => {
    if (!(await isEligible('canRemotelyHostTeamUp'))) return
    track('TeamUpV2HostDistanceValidationClickUseRemotePass')
    hostWithRemotePass()
  }
  return (
    <>
      <OnMount onMount={() => track('TeamUpV2HostLoadDistanceValidation')} />
      <RaidCardContent
        title={t(isUnclear ? 'LOCATION_IS_APPROXIMATE' : 'YOU_ARE_TOO_FAR_FROM_THE_GYM')}
        text={t(
          isUnclear
            ? 'TURN_ON_PRECISE_LOCATION_AT_GYM'
            : 'YOU_NEED_TO_BE_AT_THE_GYM_OR_USE_A_REMOTE_RAID_PASS_TO_HOST',
        )}
        buttons={
          <>
            <UIButton aria-disabled={isOnTheWay} onClick={isOnTheWay ? undefined : goCloser}>
              {isOnTheWay && <UISpinner className={styles.waiting} />}
              {t(isOnTheWay ? 'WAITING_FOR_YOU_TO_TRAVEL_CLOSER' : 'I_WILL_TRAVEL_CLOSER')}
            </UIButton>
            <UIAsyncButton
              fill="outline"
              uiButtonSlots={<UIImage src={PASS} alt="" className={styles.pass} />}
              onClick={takePass}
            >
              {t('I_CAN_USE_A_REMOTE_RAID_PASS')}
            </UIAsyncButton>
            <UIButton
              fill="clear"
              onClick={() => cancelHosting(isOnTheWay ? 'HostWalkCloser' : 'HostDistance')}
            >
              {t('LEAVE')}
            </UIButton>
          </>
        }
      />
    </>
  )
}
