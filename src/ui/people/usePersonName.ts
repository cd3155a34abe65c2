export interface Person {
  readonly displayName?: string | null
  readonly username?: string | null
}

export const getPersonName = ({ displayName, username }: Person): string => displayName || username || ''

/** Says how a person is called. Every screen asks here, so that all use the same name. */
export const usePersonName = (): ((person: Person) => string) => getPersonName
