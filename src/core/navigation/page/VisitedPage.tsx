import { type ComponentProps, useState } from 'react'
import { matchPath } from 'react-router'
import { useRouter } from '../useRouter'
import { RouteMatchedPage } from './RouteMatchedPage'

/** A page that is mounted on the first visit, and then stays as the person left it. */
export function VisitedPage(props: ComponentProps<typeof RouteMatchedPage>) {
  const { pathname } = useRouter().location
  const [wasVisited, setWasVisited] = useState(false)
  if (!wasVisited && props.paths.some((path) => matchPath(path, pathname))) setWasVisited(true)
  return wasVisited && <RouteMatchedPage {...props} />
}
