import calendar from 'ionicons/svg/calendar.svg?raw'
import location from 'ionicons/svg/location.svg?raw'
import { type ComponentProps, useState } from 'react'
import { UIButton } from '../buttons/UIButton'
import { Phone } from '../gallery/Phone'
import { Samples } from '../gallery/Samples'
import { PictureList } from '../lists/PictureList'
import { PictureRow } from '../lists/PictureRow'
import { UIAvatar } from '../people/UIAvatar'
import { UIIcon } from '../text/UIIcon'
import { UIText } from '../text/UIText'
import { HeaderEnd } from './HeaderEnd'
import styles from './Pages.gallery.module.css'
import { PictureNote } from './PictureNote'
import { SheetPane } from './SheetPane'
import { UIDialogPane } from './UIDialogPane'
import { UIInfoSection } from './UIInfoSection'
import { UIPane } from './UIPane'
import { UITabPane } from './UITabPane'

const TEXT = 'We meet at the fountain and walk through the old town. '

const Pane = ({ children, ...props }: ComponentProps<typeof UIPane>) => (
  <Phone>
    <UIPane {...props}>
      {children}
      <div className={styles.text}>
        <UIText>{TEXT.repeat(6)}</UIText>
      </div>
    </UIPane>
  </Phone>
)

const renderDone = () => (
  <UIButton fill="clear" size="small">
    Done
  </UIButton>
)

export default function PagesGallery() {
  const [open, setOpen] = useState<'title' | 'no title' | 'sheet'>()
  const close = () => setOpen(undefined)
  return (
    <>
      <Samples name="Panes">
        <Pane title="Meetups" onClickBack={() => {}} />
        <Pane title="A title too long for its place" onClickBack={() => {}} renderHeaderEnd={renderDone} />
        <Pane title="Button of the content" onClickBack={() => {}}>
          <HeaderEnd>{renderDone()}</HeaderEnd>
        </Pane>
        <Pane title="Flat" headerFlat />
        <Pane />
      </Samples>
      <Samples name="Pages under the tab bar">
        <Phone>
          <UITabPane title="Groups">
            <PictureList>
              {['Night Owls', 'Old Town Explorers'].map((name) => (
                <PictureRow
                  key={name}
                  name={name}
                  details="36 members"
                  picture={<UIAvatar name={name} size={48} allowRandomBgColor />}
                />
              ))}
            </PictureList>
          </UITabPane>
        </Phone>
        <Phone>
          <UITabPane title="Meetups">
            <PictureNote picture={<UIIcon icon={calendar} size={40} />}>{TEXT}</PictureNote>
          </UITabPane>
        </Phone>
        <Phone>
          <UITabPane title="Map" isFullScreen>
            <PictureNote picture={<UIIcon icon={calendar} size={40} />}>{TEXT}</PictureNote>
          </UITabPane>
        </Phone>
      </Samples>
      <Samples name="Over the whole screen">
        <UIButton onClick={() => setOpen('title')}>with a title</UIButton>
        <UIDialogPane isOpen={open === 'title'} close={close} headerText="Nearby meetups" scrollable>
          <div className={styles.text}>
            <UIText>{TEXT.repeat(60)}</UIText>
          </div>
        </UIDialogPane>
        <UIButton onClick={() => setOpen('no title')}>without</UIButton>
        <UIDialogPane isOpen={open === 'no title'} close={close}>
          <div className={styles.text}>
            <UIText>{TEXT}</UIText>
          </div>
        </UIDialogPane>
        <UIButton onClick={() => setOpen('sheet')}>but for a strip</UIButton>
        <UIDialogPane isOpen={open === 'sheet'} close={close} disableDefaultHeader className={styles.dialog}>
          <SheetPane title="Profile" onClickBack={close} close={close}>
            <div className={styles.text}>
              <UIText>{TEXT}</UIText>
            </div>
          </SheetPane>
        </UIDialogPane>
      </Samples>
      <Samples name="Something to know">
        <UIInfoSection
          className={styles.info}
          renderStartAdornment={() => <UIIcon icon={calendar} size={28} />}
          renderEndAdornment={renderDone}
        >
          <UIText weight="bold">Tomorrow, 6:30 PM</UIText>
        </UIInfoSection>
        <UIInfoSection
          className={styles.info}
          renderStartAdornment={() => <UIIcon icon={location} size={28} />}
          onClick={() => setOpen('title')}
        >
          <UIText>{TEXT}</UIText>
        </UIInfoSection>
      </Samples>
    </>
  )
}
