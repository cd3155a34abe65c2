import { useTranslation } from '@/core/i18n/useTranslation'
import { classNames } from '@/ui/classNames'
import { getSizedImageUrl } from '@/ui/images/sizedImageUrl'
import { LOCATION_PIN_SVG } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { UIText } from '@/ui/text/UIText'
import { useEventRenderer } from '../../actions/EventRendererContext'
import { useCanEditHere } from '../place/useCanEditHere'
import styles from './MeetupPhoto.module.css'

const SIZES = { onMap: 80, alone: 120 }

/**
 * The photo at the meetup's place or, without one, a pin. `alone` means that there is no map, and so no need for a pin.
 */
export function MeetupPhoto({ alone = false }: { alone?: boolean }) {
  const { t } = useTranslation()
  const { event, open } = useEventRenderer()
  const canEdit = useCanEditHere()
  const { coverPhotoUrl } = event
  const look = alone ? 'alone' : 'onMap'

  if (!coverPhotoUrl && !canEdit) {
    return alone ? null : <UIImage src={LOCATION_PIN_SVG} width={40} height={40} />
  }
  return (
    <div className={classNames(styles.photo, styles[look])}>
      {coverPhotoUrl && (
        <UIImage src={getSizedImageUrl(coverPhotoUrl, SIZES[look])} className={styles.picture} />
      )}
      {canEdit && (
        <button type="button" className={styles.edit} onClick={() => open('edit')}>
          <UIText variant="h5" weight="bold" textTransform="uppercase">
            {t('EDIT_MEETUP_PHOTO')}
          </UIText>
        </button>
      )}
    </div>
  )
}
