import { useTranslation } from '@/core/i18n/useTranslation'
import { FLARE_MAP_ICON_IMAGE } from '../images/staticImages'
import { UIImage } from '../images/UIImage'
import { AvatarCorner } from './AvatarCorner'

/** Shown over the avatar of somebody who has lit a flare. */
export const FlareMark = ({ size = 28 }: { size?: number }) => (
  <AvatarCorner placement="bottom-right">
    <UIImage src={{ ...FLARE_MAP_ICON_IMAGE, width: size, height: size }} alt={useTranslation().t('FLARE')} />
  </AvatarCorner>
)
