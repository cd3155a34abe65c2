import { addressWithHostKeys } from '@/core/host/addressWithHostKeys'

/** Nothing of the former session stays in memory, and "back" does not lead to it. */
export const loadAppAnew = (): void => window.location.replace(addressWithHostKeys('/'))
