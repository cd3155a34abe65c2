import { isEqual } from 'es-toolkit'

interface Steps<Draft, Found, Created> {
  /** Finds what one of the tries before has created although its response was lost. */
  find: (tries: readonly Draft[], draft: Draft) => Promise<Found | undefined>
  create: (draft: Draft) => Promise<Created>
  /** Gives it what the person has changed since those tries. */
  update: (found: Found, draft: Draft) => Promise<Created>
}

/**
 * Returns a function that creates something, and can be called again after it has failed: if only the response was lost,
 * the next call makes no second one.
 */
export function createOnce<Draft, Found, Created>({ find, create, update }: Steps<Draft, Found, Created>) {
  const tries: Draft[] = []

  return async (draft: Draft): Promise<Found | Created> => {
    const found = tries.length > 0 ? await find(tries, draft) : undefined
    const isChanged = tries.some((earlier) => !isEqual(earlier, draft))
    tries.push(draft)
    if (!found) return create(draft)
    return isChanged ? update(found, draft) : found
  }
}
