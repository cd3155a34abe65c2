import { useContext, useState } from 'react'
import {
  UNSAFE_LocationContext as LocationContext,
  matchRoutes,
  UNSAFE_RouteContext as RouteContext,
} from 'react-router'
import { IsInFrontContext } from './IsInFrontContext'
import { PageContainer, type PageContainerProps } from './PageContainer'

interface Props extends Omit<PageContainerProps, 'isActivePage'> {
  /** Patterns of whole paths, such as "/clubs/:clubId/feed". */
  paths: readonly string[]
}

/**
 * A page that is in front while the app is at one of its paths. Its components see the page's own address, which does
 * not change while other pages are in front, so navigation elsewhere does not re-render them. A page inside another one
 * is in front only while the outer one is.
 */
export function RouteMatchedPage({ paths, ...pageProps }: Props) {
  const address = useContext(LocationContext)
  const matches = matchRoutes(
    paths.map((path) => ({ path })),
    address.location,
  )
  const arrive = () => ({ address, route: { outlet: null, matches: matches ?? [], isDataRoute: false } })
  const [own, setOwn] = useState(arrive)
  if (matches && own.address !== address) setOwn(arrive())

  const isInFront = useContext(IsInFrontContext) && matches !== null
  return (
    <IsInFrontContext value={isInFront}>
      <LocationContext value={own.address}>
        <RouteContext value={own.route}>
          <PageContainer {...pageProps} isActivePage={isInFront} />
        </RouteContext>
      </LocationContext>
    </IsInFrontContext>
  )
}
