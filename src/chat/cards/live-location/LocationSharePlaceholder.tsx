import { CardBox } from '../CardBox'
import { LOCATION_SHARE_HEIGHT } from './LOCATION_SHARE_HEIGHT'

export const LocationSharePlaceholder = () => <CardBox height={LOCATION_SHARE_HEIGHT} />
