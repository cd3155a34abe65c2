import { joinInteractionKey } from '@/accounts/interactions/InteractionHistoryKey'

/** The key under which the backend remembers that a person has agreed to a group's guidelines. */
export const getClubGuidelineKey = (clubId: string): string => joinInteractionKey('clubGuidelineSeen', clubId)
