import { type JSX as Ionic, initialize } from '@ionic/core/components'
import type { DetailedHTMLProps, HTMLAttributes } from 'react'
import './ionic.css'

// Ionic's iOS look on all devices. Its back gestures are off, since the app has its own.
initialize({ mode: 'ios', swipeBackEnabled: false, hardwareBackButton: false })

type Elements = Ionic.IntrinsicElements
type ElementOf<Name> = Name extends keyof HTMLElementTagNameMap ? HTMLElementTagNameMap[Name] : HTMLElement

/** React takes a control's event name from the letters after "on", unchanged: `onionChange` listens to "ionChange". */
type Bound<Props> = {
  [Key in keyof Props as Key extends `on${infer Event}` ? `on${Uncapitalize<Event>}` : Key]: Props[Key]
}

/**
 * ARIA states have to be strings here ('true'): React writes `true` as an empty attribute, which means false. For
 * classes see `useControlClass`.
 */
type Controls = {
  [Name in keyof Elements]: Bound<Elements[Name]> &
    Omit<
      DetailedHTMLProps<HTMLAttributes<ElementOf<Name>>, ElementOf<Name>>,
      keyof Elements[Name] | 'className'
    >
}

declare module 'react' {
  namespace JSX {
    interface IntrinsicElements extends Controls {}
  }
}
