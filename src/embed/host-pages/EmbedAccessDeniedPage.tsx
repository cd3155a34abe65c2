import { EmbedPageNotAvailable } from './EmbedPageNotAvailable'

export const EmbedAccessDeniedPage = EmbedPageNotAvailable
