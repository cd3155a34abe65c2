import { useState } from 'react'
import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { UIButton } from '../buttons/UIButton'
import { Samples } from '../gallery/Samples'
import { PictureRow } from '../lists/PictureRow'
import { UIText } from '../text/UIText'
import styles from './Drawer.gallery.module.css'
import { UIDrawer, type UIDrawerProps } from './UIDrawer'

const GYMS = Array.from({ length: 60 }, (_, index) => `Gym ${index + 1}`)

function Sample({ name, ...drawer }: Omit<UIDrawerProps, 'isOpen' | 'close'> & { name: string }) {
  const [isOpen, setIsOpen] = useState(false)
  const close = () => setIsOpen(false)
  return (
    <>
      <UIButton color="light" onClick={() => setIsOpen(true)}>
        {name}
      </UIButton>
      <UIDrawer
        enableHardwareBack
        hardwareBackPriority={HARDWARE_BACK_PRIORITIES.dialogs}
        {...drawer}
        isOpen={isOpen}
        close={close}
      />
    </>
  )
}

const list = (
  <>
    <div className={styles.title}>
      <UIText variant="h3" weight="bold">
        Gyms near you
      </UIText>
    </div>
    {GYMS.map((gym) => (
      <PictureRow key={gym} name={gym} onClick={() => {}} />
    ))}
  </>
)

export default () => (
  <Samples name="Pulled up and pushed down by a finger">
    <Sample name="A long list" contentScrollable contentScrollToTopIfCollapse>
      {list}
    </Sample>
    <Sample
      name="Low, without a backdrop"
      showBackdrop={false}
      drawerConfig={{ initial: 0.3, collapsed: 64 }}
    >
      {({ drawerState }) => (
        <div className={styles.title}>
          <UIText variant="h3" weight="bold">{`The map stays in use: ${drawerState}`}</UIText>
        </div>
      )}
    </Sample>
    <Sample
      name="All or nothing"
      showBackdrop="invisible"
      drawerConfig={{ initial: 0.9, expanded: 0.9 }}
      useBinaryStates
      removeBorderRadiusWhenExpanded
    >
      {list}
    </Sample>
  </Samples>
)
