import { type ComponentProps, useState } from 'react'
import { UIButton } from '../buttons/UIButton'
import { Samples } from '../gallery/Samples'
import { UIText } from '../text/UIText'
import styles from './Pages.gallery.module.css'
import { UIDialogPane } from './UIDialogPane'
import { UIPane } from './UIPane'

const TEXT = 'We meet at the fountain and walk through the old town. '

const Pane = (props: ComponentProps<typeof UIPane>) => (
  <div className={styles.phone}>
    <UIPane {...props}>
      <div className={styles.text}>
        <UIText>{TEXT.repeat(6)}</UIText>
      </div>
    </UIPane>
  </div>
)

const renderDone = () => (
  <UIButton fill="clear" size="small">
    <UIText weight="bold">DONE</UIText>
  </UIButton>
)

export default function PagesGallery() {
  const [open, setOpen] = useState<'title' | 'no title'>()
  const close = () => setOpen(undefined)
  return (
    <>
      <Samples name="Panes">
        <Pane title="Meetups" onClickBack={() => {}} />
        <Pane title="A title too long for its place" onClickBack={() => {}} renderHeaderEnd={renderDone} />
        <Pane title="Flat" headerFlat />
        <Pane />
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
      </Samples>
    </>
  )
}
