import type { MeetupDialogProps } from '../actions/MeetupDialogProps'

export const WebStoreToast = (_: MeetupDialogProps) => null
