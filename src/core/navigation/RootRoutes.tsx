import { useContext } from 'react'
import { UNSAFE_RouteContext as RouteContext, Routes, type RoutesProps } from 'react-router'

const ROOT_MATCH = { params: {}, pathname: '/', pathnameBase: '/', route: { path: '/*' } }

/** A route table that matches the whole path, even inside another route. For pages with routes of their own. */
export const RootRoutes = (props: RoutesProps) => (
  <RouteContext value={{ ...useContext(RouteContext), matches: [ROOT_MATCH] }}>
    <Routes {...props} />
  </RouteContext>
)
