import { Navigate, type NavigateProps, useLocation, useParams } from 'react-router'

interface Props extends Omit<NavigateProps, 'replace'> {
  /** A route pattern, whose parameters are filled in from the current route as far as it has them. */
  to: string
}

/** Redirects an old address to the new one, keeping its query and state. */
export function RedirectWithParams({ to, ...redirect }: Props) {
  const params = useParams()
  const { search, state } = useLocation()
  const target = to.replace(/:(\w+)/g, (part, name: string) => {
    const value = params[name]
    return value === undefined ? part : encodeURIComponent(value)
  })
  return <Navigate state={state} {...redirect} to={target + search} replace />
}
