import { AppConfig } from '@/core/config/AppConfig'
import { GAMES } from '@/core/tables/games'
import { Samples } from '../gallery/Samples'
import { getImageUrlForPath } from './sizedImageUrl'
import * as staticImages from './staticImages'
import { UIImage } from './UIImage'

const SIZE = 72

export default function ImagesGallery() {
  const logos = new Set(Object.values(GAMES).map(({ logoUrl }) => logoUrl))
  return (
    <>
      <Samples name="Shipped with the app">
        {Object.entries(staticImages).map(([name, image]) => (
          <UIImage key={name} src={image} alt={name} title={name} width={SIZE} />
        ))}
      </Samples>
      <Samples name="Games">
        {[...logos].map((logo) => (
          <UIImage key={logo} src={logo} width={SIZE} />
        ))}
      </Samples>
      <Samples name="From the backend, and one that fails">
        {['people/ada', 'people/bruno', 'places/park'].map((path) => (
          <UIImage key={path} src={getImageUrlForPath(path, SIZE)} width={SIZE} height={SIZE} />
        ))}
        <UIImage
          src={`${AppConfig.get('QUILLMAR_APP_WWW_URL')}/images/gone.png`}
          width={SIZE}
          height={SIZE}
        />
      </Samples>
    </>
  )
}
