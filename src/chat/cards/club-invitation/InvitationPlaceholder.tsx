import { CardBox } from '../CardBox'

/** About the height of a group's card, in pixels. */
export const INVITATION_HEIGHT = 126

/** Stands in for a card while its code loads. */
export const InvitationPlaceholder = () => <CardBox height={INVITATION_HEIGHT} isLoading />
