import { UIButton } from '@/ui/buttons/UIButton'
import { FLARE_LOOKING_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { PictureNote } from '@/ui/pages/PictureNote'
import { TestIds } from '@/ui/test-ids'
import { useRefreshOnPull } from '../RefreshContext'
import styles from './ActivityCenterErrorState.module.css'

interface Props {
  errorMessage: string
  buttonText: string
  onButtonClick: () => unknown
}

/** Says why nothing shows, with a button that may help. In the list of activities, a pull to refresh does the same. */
export function ActivityCenterErrorState({ errorMessage, buttonText, onButtonClick }: Props) {
  useRefreshOnPull(onButtonClick)
  return (
    <div role="alert" className={styles.state}>
      <PictureNote picture={<UIImage src={FLARE_LOOKING_IMAGE} width={140} />}>{errorMessage}</PictureNote>
      <UIButton
        fill="outline"
        dataTestId={TestIds.ActivityCenterReloadBtnId}
        onClick={() => void onButtonClick()}
      >
        {buttonText}
      </UIButton>
    </div>
  )
}
