import { useTranslation } from '@/core/i18n/useTranslation'
import { classNames } from '@/ui/classNames'
import { QUILLMAR_SQUARE_BADGE_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { UIAvatar } from '@/ui/people/UIAvatar'
import { UIText } from '@/ui/text/UIText'
import friendBeard from '../pictures/friend-beard.svg?no-inline'
import friendCurls from '../pictures/friend-curls.svg?no-inline'
import friendScarf from '../pictures/friend-scarf.svg?no-inline'
import styles from './ChatCards.module.css'

const MESSAGES = [
  { name: 'EXAMPLE_NAME_1', picture: friendCurls, text: 'WANNA_GAME_TODAY' },
  { name: 'EXAMPLE_NAME_2', picture: friendScarf, text: 'IM_ALMOST_THERE' },
  { name: 'EXAMPLE_NAME_3', picture: friendBeard, text: 'HI_IVE_ARRIVED' },
] as const

/** An illustration in which messages from friends come in, one after the other, once `areArriving` is true. */
export function ChatCards({ areArriving }: { areArriving: boolean }) {
  const { t } = useTranslation()
  return (
    <div className={classNames(styles.scene, areArriving && styles.arriving)} aria-hidden>
      {MESSAGES.map(({ name, picture, text }) => (
        <div key={name} className={styles.card}>
          <UIAvatar avatarUrl={picture} useOriginalImageSize size={40} />
          <div className={styles.words}>
            <UIText variant="h5" weight="bold" color="dark">
              {t(name)}
            </UIText>
            <UIText variant="h5" weight="medium" color="medium">
              {t(text)}
            </UIText>
          </div>
        </div>
      ))}
      <UIImage src={QUILLMAR_SQUARE_BADGE_IMAGE} className={styles.badge} />
    </div>
  )
}
