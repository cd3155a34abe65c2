import closeOutline from 'ionicons/svg/close-outline.svg?raw'
import ellipsisHorizontal from 'ionicons/svg/ellipsis-horizontal.svg?raw'
import heart from 'ionicons/svg/heart.svg?raw'
import trash from 'ionicons/svg/trash.svg?raw'
import { useState } from 'react'
import { delay } from '@/core/time/timeout'
import { Samples } from '../gallery/Samples'
import { MAP_AND_PIN_IMAGE } from '../images/staticImages'
import { UIImage } from '../images/UIImage'
import { UIIcon } from '../text/UIIcon'
import { UIText } from '../text/UIText'
import styles from './Actions.gallery.module.css'
import { ButtonWithConfirmation } from './ButtonWithConfirmation'
import { ConfirmCard } from './ConfirmCard'
import { CopyOrShareLinkButton } from './CopyOrShareLinkButton'
import { LocationRequest } from './LocationRequest'
import { LongPressable } from './LongPressable'
import { MapPillButton } from './MapPillButton'
import { PermissionRequest } from './PermissionRequest'
import { PrimaryBlockButton } from './PrimaryBlockButton'
import { UIIconButton } from './UIIconButton'

export default function ActionsGallery() {
  const [holds, setHolds] = useState(0)
  const [answer, setAnswer] = useState('')
  return (
    <>
      <Samples name="Icons to tap">
        <UIIconButton icon={closeOutline} size={26} color="dark" aria-label="Close" />
        <UIIconButton icon={ellipsisHorizontal} size={22} color="medium" aria-label="More" />
        <UIIconButton icon={heart} size={32} color="danger" aria-label="Like" />
        <UIIconButton icon={heart} size={32} color="danger" aria-label="Like, disabled" disabled />
      </Samples>
      <Samples name="Buttons">
        <PrimaryBlockButton text="CONTINUE" onClick={() => delay(2000)} />
        <PrimaryBlockButton text="DISABLED" disabled />
        <ButtonWithConfirmation
          fill="clear"
          color="danger"
          uiButtonSlots={<UIIcon icon={trash} slot="start" />}
          confirmationDialogProps={{
            title: 'Delete this group?',
            confirmBtnText: 'Delete',
            onConfirm: () => delay(1000),
          }}
        >
          Delete group
        </ButtonWithConfirmation>
        <MapPillButton name="Routes" aria-pressed />
        <div className={styles.wide}>
          <CopyOrShareLinkButton link="https://example.com/club/1" />
        </div>
        <LongPressable className={styles.hold} onLongPress={() => setHolds(holds + 1)}>
          <UIText>Hold me: {holds}</UIText>
        </LongPressable>
      </Samples>
      <Samples name={`Cards ${answer}`}>
        <div className={styles.wide}>
          <ConfirmCard
            title="Get Quillmar"
            description="Download the app to get the full Quillmar experience!"
            confirmBtnText="Download Quillmar app"
            confirmBtnHref="https://example.com"
            onConfirm={() => setAnswer('yes')}
            onCancel={() => setAnswer('no')}
          />
        </div>
        <div className={styles.wide}>
          <ConfirmCard
            title="With a picture"
            imageSrc={MAP_AND_PIN_IMAGE.src}
            confirmBtnText="OK"
            onConfirm={() => setAnswer('yes')}
          />
        </div>
        <div className={styles.wide}>
          <PermissionRequest
            picture={<UIImage src={MAP_AND_PIN_IMAGE} />}
            title="Let the map find you"
            description="Quillmar needs to know where you are."
            steps={['Open the settings', 'Like what you see'].map((text, index) => ({
              icon: <UIIcon icon={index ? heart : ellipsisHorizontal} size={24} />,
              text,
            }))}
            acceptText="Open"
            onAccept={() => delay(1000)}
            onDecline={() => setAnswer('no')}
          />
        </div>
        <div className={styles.wide}>
          <LocationRequest
            title="Where are you?"
            description="Then the map shows what is near."
            acceptText="Show me"
            onAccept={() => delay(1000)}
            onDecline={() => setAnswer('no')}
          />
        </div>
      </Samples>
    </>
  )
}
