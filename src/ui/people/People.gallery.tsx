import { star } from 'ionicons/icons'
import { Samples } from '../gallery/Samples'
import { getImageUrlForPath } from '../images/sizedImageUrl'
import { UIIcon } from '../text/UIIcon'
import { UIAvatar } from './UIAvatar'

const ADA = { name: 'Ada', avatarUrl: getImageUrlForPath('people/ada') }
const BROKEN = getImageUrlForPath('gone')

export default function PeopleGallery() {
  return (
    <>
      <Samples name="Pictures, letters and what stands for nobody">
        {(['circle', 'square', 'roundedSquare'] as const).map((avatarStyle) => (
          <UIAvatar key={avatarStyle} {...ADA} avatarStyle={avatarStyle} size={48} />
        ))}
        <UIAvatar name="Bruno" size={48} />
        <UIAvatar name="Cleo" avatarUrl={BROKEN} size={48} allowRandomBgColor />
        <UIAvatar name="Dev" size={24} allowRandomBgColor />
        <UIAvatar size={48} />
        <UIAvatar avatarUrl={BROKEN} size={48} />
        <UIAvatar avatarContent={<UIIcon icon={star} size={24} color="white" />} size={48} />
      </Samples>
    </>
  )
}
