import { Samples } from '@/ui/gallery/Samples'
import { EventEndedBanner } from './EventEndedBanner'
import { PublicDesktopHeader } from './PublicDesktopHeader'
import { PublicDownloadButton } from './PublicDownloadButton'
import styles from './PublicFrame.gallery.module.css'
import { PublicMobileHeader } from './PublicMobileHeader'

const doNothing = () => {}

export default function PublicFrameGallery() {
  return (
    <>
      <Samples name="Headers on a phone and at a desk">
        <div className={styles.phone}>
          <PublicMobileHeader />
        </div>
        <div className={styles.desk}>
          <PublicDesktopHeader openQRCodeDownloadDialog={doNothing} />
        </div>
      </Samples>
      <Samples name="A meetup that is over">
        <div className={styles.phone}>
          <EventEndedBanner onDownloadQuillmarClick={doNothing} />
        </div>
      </Samples>
      <Samples name="What people can do in the app">
        {[false, true].map((isDisabled) => (
          <div key={String(isDisabled)} className={styles.phone}>
            <PublicDownloadButton
              openQRCodeDownloadDialog={doNothing}
              isDisabled={isDisabled}
              buttonText="RSVP"
            />
          </div>
        ))}
      </Samples>
    </>
  )
}
