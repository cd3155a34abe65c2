import type { PropsWithChildren } from 'react'
import { SpokenText } from '../text/SpokenText'
import { DialogTitle } from './DialogTitle'

/** For a dialog that needs no visible heading: only screen readers announce this one. */
export const HiddenDialogTitle = ({ children }: PropsWithChildren) => (
  <SpokenText>
    <DialogTitle>{children}</DialogTitle>
  </SpokenText>
)
