import type { PropsWithChildren } from 'react'
import { SpokenText } from '../text/SpokenText'
import { DialogTitle } from './DialogTitle'

/** For a dialog that shows without a heading what it is: only screen readers say this one. */
export const HiddenDialogTitle = ({ children }: PropsWithChildren) => (
  <SpokenText>
    <DialogTitle>{children}</DialogTitle>
  </SpokenText>
)
