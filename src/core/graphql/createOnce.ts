import { isEqual } from 'es-toolkit'

interface Steps<Draft, Found, Created> {
  /** Finds what an earlier attempt has created although its response was lost. */
  find: (tries: readonly Draft[], draft: Draft) => Promise<Found | undefined>
  create: (draft: Draft) => Promise<Created>
  /** Applies what the person has changed since that attempt. */
  update: (found: Found, draft: Draft) => Promise<Created>
}

/**
 * Returns a function that creates something, and can be called again after a failure: if only the response was lost,
 * the next call does not create a second one.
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
