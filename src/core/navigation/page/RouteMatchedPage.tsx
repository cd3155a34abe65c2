import { matchPath, useLocation } from 'react-router'
import { PageContainer, type PageContainerProps } from './PageContainer'

interface Props extends Omit<PageContainerProps, 'isActivePage'> {
  /** Patterns of whole paths, such as "/clubs/:clubId/feed". */
  paths: readonly string[]
}

/** A page that is in front while the app is at one of its paths. */
export function RouteMatchedPage({ paths, ...pageProps }: Props) {
  const { pathname } = useLocation()
  return <PageContainer {...pageProps} isActivePage={paths.some((path) => matchPath(path, pathname))} />
}
