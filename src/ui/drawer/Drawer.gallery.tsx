import { useState } from 'react'
import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { UIButton } from '../buttons/UIButton'
import { DialogTitle } from '../dialogs/DialogTitle'
import { Samples } from '../gallery/Samples'
import { PictureRow } from '../lists/PictureRow'
import { UIAvatar } from '../people/UIAvatar'
import { UIText } from '../text/UIText'
import styles from './Drawer.gallery.module.css'
import { KEEPS_DRAWER_STILL } from './KEEPS_DRAWER_STILL'
import { UI_DRAWER_SCROLL_PARENT_ATTRIBUTE } from './UI_DRAWER_SCROLL_PARENT_ATTRIBUTE'
import { UIDrawer, type UIDrawerProps } from './UIDrawer'

const GYMS = Array.from({ length: 60 }, (_, index) => `Gym ${index + 1}`)

type SampleProps = Omit<UIDrawerProps, 'isOpen' | 'close' | 'onDidCollapse'> & {
  name: string
  staysCollapsed?: boolean
}

function Sample({ name, staysCollapsed, ...drawer }: SampleProps) {
  const [isOpen, setIsOpen] = useState(false)
  const close = () => setIsOpen(false)
  return (
    <>
      <UIButton color="light" onClick={() => setIsOpen(!isOpen)}>
        {name}
      </UIButton>
      <UIDrawer
        enableHardwareBack
        hardwareBackPriority={HARDWARE_BACK_PRIORITIES.dialogs}
        {...drawer}
        isOpen={isOpen}
        close={close}
        onDidCollapse={staysCollapsed ? undefined : close}
      />
    </>
  )
}

const title = (
  <div className={styles.title}>
    <DialogTitle>Gyms near you</DialogTitle>
  </div>
)

const gyms = GYMS.map((gym) => (
  <PictureRow
    key={gym}
    picture={<UIAvatar name={gym} size={48} allowRandomBgColor />}
    name={gym}
    onClick={() => {}}
  />
))

export default () => (
  <Samples name="Pulled up and pushed down by a finger">
    <Sample name="Plain">
      {({ drawerState }) => (
        <div className={styles.title}>
          <DialogTitle>A raid begins</DialogTitle>
          <UIText color="medium">{`This drawer is ${drawerState}.`}</UIText>
        </div>
      )}
    </Sample>
    <Sample name="A long list" contentScrollable contentScrollToTopIfCollapse>
      {title}
      {gyms}
    </Sample>
    <Sample
      name="A list under a title, invisible backdrop"
      showBackdrop="invisible"
      drawerConfig={{ initial: 0.9, expanded: 0.9 }}
      useBinaryStates
      removeBorderRadiusWhenExpanded
    >
      <div className={styles.column}>
        {title}
        <div className={styles.list} {...{ [UI_DRAWER_SCROLL_PARENT_ATTRIBUTE]: true }}>
          {gyms}
        </div>
      </div>
    </Sample>
    <Sample
      name="Moved by its title alone"
      hideHandle
      drawerConfig={{ initial: 0.65, expanded: 0.65 }}
      panDistanceConfig={{ panDownALot: 100 }}
    >
      <div className={styles.column}>
        {title}
        <div className={styles.list} {...KEEPS_DRAWER_STILL}>
          {gyms}
        </div>
      </div>
    </Sample>
    <Sample
      name="Low, without a backdrop"
      showBackdrop={false}
      drawerConfig={{ initial: 0.3, collapsed: 64 }}
      staysCollapsed
    >
      <div className={styles.title}>
        <DialogTitle>The map stays in use</DialogTitle>
      </div>
    </Sample>
  </Samples>
)
