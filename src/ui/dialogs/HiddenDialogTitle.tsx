import type { PropsWithChildren } from 'react'
import { ScreenReaderText } from '../text/ScreenReaderText'
import { DialogTitle } from './DialogTitle'

/** For a dialog that needs no visible heading: only screen readers announce this one. */
export const HiddenDialogTitle = ({ children }: PropsWithChildren) => (
  <ScreenReaderText>
    <DialogTitle>{children}</DialogTitle>
  </ScreenReaderText>
)
