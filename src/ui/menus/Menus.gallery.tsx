import copyOutline from 'ionicons/svg/copy-outline.svg?raw'
import { useState } from 'react'
import { UIButton } from '../buttons/UIButton'
import { Samples } from '../gallery/Samples'
import { UIIcon } from '../text/UIIcon'
import { UIText } from '../text/UIText'
import { CopyToClipboard } from './CopyToClipboard'
import styles from './Menus.gallery.module.css'
import { UIClickable } from './UIClickable'
import { UILinkMenuItem } from './UILinkMenuItem'
import { UIMenuGroup } from './UIMenuGroup'
import { UIMenuItem } from './UIMenuItem'

export default function MenusGallery() {
  const [taps, setTaps] = useState(0)
  const tap = () => setTaps(taps + 1)
  return (
    <>
      <Samples name={`Menus, tapped ${taps} times`}>
        <div className={styles.menu}>
          <UIMenuGroup label="Connected">
            <UIMenuItem name="Notifications" onClick={tap} />
            <UIMenuItem name="Language" description="Change it in the phone’s settings" onClick={tap} />
            <UIMenuItem name="Friends" renderEndAdornment={() => <UIText>12</UIText>} onClick={tap} />
            <UIMenuItem name="Leave this club" color="danger" hideEndAdornment onClick={tap} />
            <UILinkMenuItem name="Help" href="https://example.com" />
            <UILinkMenuItem name="Out of order" href="https://example.com" disabled />
          </UIMenuGroup>
        </div>
        <div className={styles.menu}>
          <UIMenuGroup label="Disconnected" variant="disconnected">
            <UIMenuItem name="Notifications" onClick={tap} />
            <UIMenuItem
              name="A name that is much longer than the room that a phone has for it"
              onClick={tap}
            />
          </UIMenuGroup>
        </div>
        <div className={styles.menu}>
          <UIMenuGroup label="Disabled" disabled>
            <UIMenuItem name="Notifications" onClick={tap} />
            <UILinkMenuItem name="Help" href="https://example.com" />
          </UIMenuGroup>
        </div>
      </Samples>
      <Samples name="Blocks to tap">
        {([undefined, 'primary', 'white', 'dark'] as const).map((color) => (
          <UIClickable key={color ?? ''} color={color} className={styles.block} onClick={tap}>
            <UIText weight="bold">{color ?? 'no colour'}</UIText>
          </UIClickable>
        ))}
      </Samples>
      <Samples name="Copies a code">
        <CopyToClipboard textToCopy="FIRE-2026">
          {({ copyStateStr }) => (
            <UIButton fill="outline">
              <UIIcon icon={copyOutline} slot="start" />
              {copyStateStr}
            </UIButton>
          )}
        </CopyToClipboard>
      </Samples>
    </>
  )
}
