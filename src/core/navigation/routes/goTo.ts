import type { Router } from '../useRouter'

/** What `useRouter` gives. */
export type RouterProps = Pick<Router, 'navigate' | 'location'>

/** Goes to a path that has no query of its own. `keepSearch` takes the present query along. */
export const goTo = (
  { navigate, location }: RouterProps,
  path: string,
  replace = false,
  keepSearch = false,
): void => navigate(keepSearch ? path + location.search : path, { replace })
