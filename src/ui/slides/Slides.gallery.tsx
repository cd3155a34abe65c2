import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { UIButton } from '../buttons/UIButton'
import { Phone } from '../gallery/Phone'
import { Samples } from '../gallery/Samples'
import { UITextInput } from '../inputs/UITextInput'
import { PictureRow } from '../lists/PictureRow'
import { UIPane } from '../pages/UIPane'
import styles from './Slides.gallery.module.css'
import { UINav } from './UINav'
import { UINavOutlet } from './UINavOutlet'
import { UINavPane } from './UINavPane'
import { UINavSlide } from './UINavSlide'
import { UINavSlides } from './UINavSlides'

const list = (name: string) => Array.from({ length: 40 }, (_, index) => `${name} ${index + 1}`)

export default () => (
  <Samples name="Slides over a page, pushed back by a finger or the back button">
    <Phone>
      <UINav
        enableSwipebackOnSlides
        enableHardwareBack
        hardwareBackPriority={HARDWARE_BACK_PRIORITIES.dialogs}
      >
        <UINavSlides>
          <UINavSlide slideId="place">
            {(nav) => (
              <UINavPane title="A place" onClickBack={nav.hideLastSlide}>
                <div className={styles.form}>
                  <UITextInput label="Your name for it" />
                  <UIButton onClick={() => nav.showSlide('streets')}>Streets near it</UIButton>
                </div>
              </UINavPane>
            )}
          </UINavSlide>
          <UINavSlide slideId="streets">
            {(nav) => (
              <UINavPane title="Streets" onClickBack={nav.hideLastSlide}>
                {list('Street').map((street) => (
                  <PictureRow key={street} name={street} onClick={() => nav.showSlide('street')} />
                ))}
              </UINavPane>
            )}
          </UINavSlide>
          <UINavSlide slideId="street">
            {(nav) => (
              <UINavPane title="A street" onClickBack={nav.hideLastSlide}>
                <div className={styles.form}>
                  <UIButton onClick={() => nav.showSlide('place')}>Back to the place</UIButton>
                  <UIButton color="light" onClick={() => nav.hideSlides(['place', 'streets', 'street'])}>
                    Close all
                  </UIButton>
                </div>
              </UINavPane>
            )}
          </UINavSlide>
        </UINavSlides>
        <UINavOutlet>
          {(nav) => (
            <UIPane title="Places">
              {list('Place').map((place) => (
                <PictureRow key={place} name={place} onClick={() => nav.showSlide('place')} />
              ))}
            </UIPane>
          )}
        </UINavOutlet>
      </UINav>
    </Phone>
  </Samples>
)
