/** The rules for names. */
export const NamingRequirement = {
  CHARACTER_LENGTH: 'CHARACTER_LENGTH',
  SPACES: 'SPACES',
  SPECIAL_CHARACTERS: 'SPECIAL_CHARACTERS',
  GUIDELINES: 'ABIDE_BY_GUIDELINES',
} as const

export type NamingRequirement = (typeof NamingRequirement)[keyof typeof NamingRequirement]
