import { type JSX as Ionic, initialize } from '@ionic/core/components'
import type { DetailedHTMLProps, HTMLAttributes } from 'react'
import './ionic.css'

// The app looks the same everywhere, and goes back by its own means.
initialize({ mode: 'ios', swipeBackEnabled: false, hardwareBackButton: false })

type Elements = Ionic.IntrinsicElements
type ElementOf<Name> = Name extends keyof HTMLElementTagNameMap ? HTMLElementTagNameMap[Name] : HTMLElement

/** React listens for the very letters behind "on": `onionChange` hears the control's event "ionChange". */
type Bound<Props> = {
  [Key in keyof Props as Key extends `on${infer Event}` ? `on${Uncapitalize<Event>}` : Key]: Props[Key]
}

/**
 * ARIA states must be texts here ('true'): React writes a boolean as an empty attribute, which means false.
 * For classes see `useControlClass`.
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
