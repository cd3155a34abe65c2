import bug from 'ionicons/svg/bug.svg?raw'
import chatbubbles from 'ionicons/svg/chatbubbles.svg?raw'
import heart from 'ionicons/svg/heart.svg?raw'
import location from 'ionicons/svg/location.svg?raw'
import people from 'ionicons/svg/people.svg?raw'
import settings from 'ionicons/svg/settings.svg?raw'
import { Samples } from '../gallery/Samples'
import { UIIcon } from './UIIcon'
import { UISpinner } from './UISpinner'

export default function GlyphsGallery() {
  return (
    <>
      <Samples name="Icons">
        {[bug, chatbubbles, heart, location, people, settings].map((icon) => (
          <UIIcon key={icon} icon={icon} size={28} />
        ))}
        <UIIcon icon={heart} size={28} color="danger" />
        <UIIcon icon={location} size={28} color="primary" />
        <UIIcon icon={people} size={48} color="medium" />
      </Samples>
      <Samples name="Spinners">
        <UISpinner />
        <UISpinner size={32} color="primary" />
        <UISpinner size={48} color="dark" />
      </Samples>
    </>
  )
}
