import { useState } from 'react'
import { UIButton } from '../buttons/UIButton'
import { Phone } from '../gallery/Phone'
import { Samples } from '../gallery/Samples'
import { PictureRow } from '../lists/PictureRow'
import { UIAvatar } from '../people/UIAvatar'
import { UIText } from '../text/UIText'
import { CardCarousel } from './CardCarousel'
import { StepIndicator } from './StepIndicator'
import styles from './Steps.gallery.module.css'
import { UITab } from './UITab'
import { UITabs } from './UITabs'
import { UIWizard } from './UIWizard'

const STEPS = ['Choose a place', 'Invite your friends', 'Meet outside']
const PEOPLE = { Friends: ['Amira', 'Bruno', 'Kim'], Nearby: ['Leo', 'Noor'] }
const NEWS = [
  'A new route leads along the harbour',
  'Sunday Five meets at the old mill',
  'Three friends are near you',
  'Your club has a new host',
]

export default function StepsGallery() {
  const [step, setStep] = useState(1)
  return (
    <>
      <Samples name="Steps, led by their own buttons, and steps to swipe through">
        <Phone>
          <UIWizard renderBackground={() => <div className={styles.sky} />}>
            {({ next, goToSlide }) =>
              STEPS.map((name, index) => (
                <div key={name} className={styles.step}>
                  <UIText variant="h3" weight="bold">
                    {name}
                  </UIText>
                  <UIButton onClick={index < STEPS.length - 1 ? next : () => goToSlide(0)}>
                    {index < STEPS.length - 1 ? 'Next' : 'Begin again'}
                  </UIButton>
                </div>
              ))
            }
          </UIWizard>
        </Phone>
        <Phone>
          <UIWizard
            allowTouchMove
            pager
            alignSlidesTo="bottom"
            showBackButton={() => false}
            footer={({ activeIndex, next, prev }) => (
              <div className={styles.footer}>
                <UIButton onClick={activeIndex < STEPS.length - 1 ? next : prev}>
                  {activeIndex < STEPS.length - 1 ? 'Next' : 'Back'}
                </UIButton>
              </div>
            )}
          >
            {() =>
              STEPS.map((name) => (
                <div key={name} className={styles.card}>
                  <UIText variant="h3" weight="bold">
                    {name}
                  </UIText>
                </div>
              ))
            }
          </UIWizard>
        </Phone>
      </Samples>
      <Samples name="How far somebody has come">
        <StepIndicator steps={4} currentStep={step} />
        <UIButton size="small" onClick={() => setStep((step % 4) + 1)}>
          Next
        </UIButton>
      </Samples>
      <Samples name="Tabs">
        <Phone>
          <UITabs>
            {Object.entries(PEOPLE).map(([group, names]) => (
              <UITab key={group} tabId={group} name={group}>
                <div className={styles.list}>
                  {names.map((name) => (
                    <PictureRow
                      key={name}
                      name={name}
                      onClick={() => {}}
                      picture={<UIAvatar name={name} size={48} allowRandomBgColor />}
                    />
                  ))}
                </div>
              </UITab>
            ))}
            <UITab
              tabId="empty"
              name="Requests"
              render={(changeTab) => (
                <div className={styles.step}>
                  <UIText>No requests</UIText>
                  <UIButton onClick={() => changeTab('Nearby')}>See who is nearby</UIButton>
                </div>
              )}
            />
          </UITabs>
        </Phone>
      </Samples>
      <Samples name="Cards to swipe through">
        <div className={styles.cards}>
          <CardCarousel>
            {NEWS.map((news) => (
              <div key={news} className={styles.card}>
                <UIText variant="h4" weight="bold">
                  {news}
                </UIText>
                <UIButton fill="clear" size="small">
                  Read more
                </UIButton>
              </div>
            ))}
          </CardCarousel>
        </div>
      </Samples>
    </>
  )
}
