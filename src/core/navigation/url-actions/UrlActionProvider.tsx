import { type PropsWithChildren, useEffect, useMemo, useState } from 'react'
import { useLocation } from 'react-router'
import { logError } from '../../reporting/logError'
import { useSessionState } from '../../session/useSessionState'
import { mergeQuery } from '../../url/query'
import { QueryKeys } from '../routes/QueryKeys'
import { useNavigate } from '../useNavigate'
import { decodeActionData } from './actionData'
import { sanitizeSearchString } from './sanitizeSearchString'
import { type PendingAction, UrlActionContext } from './UrlActionContext'

function readAction(search: string): PendingAction | null {
  const query = new URLSearchParams(search)
  const actionName = query.get(QueryKeys.root.action)
  if (!actionName) return null
  const mapValues = Object.values(QueryKeys.map).map((key) => [key, query.get(key)])
  const mapSearch = mergeQuery(Object.fromEntries(mapValues))
  return {
    actionName,
    actionData: decodeActionData(query.get(QueryKeys.root.actionData)),
    mapSearch: mapSearch && `?${mapSearch}`,
  }
}

/**
 * Takes each action out of the address that asks for it, so that neither a reload nor a step back repeats it, and keeps
 * the newest one until a screen takes it. This surrounds only the signed-in app: before that, the address keeps the
 * action through a sign-in on a provider's page, a reload and the set-up.
 */
export function UrlActionProvider({ children }: PropsWithChildren) {
  const location = useLocation()
  const navigate = useNavigate()
  const [newestAction, setNewestAction] = useSessionState<PendingAction | null>(null)
  // The children render only after the action has been read, since some of them report it as soon as they mount.
  const [isReady, setIsReady] = useState(() => readAction(location.search) === null)

  useEffect(() => {
    const action = readAction(location.search)
    if (!action) return
    setNewestAction(action)
    setIsReady(true)
    const search = sanitizeSearchString(location.search)
    try {
      const { hash, state } = location
      navigate({ search: search && `?${search}`, hash }, { replace: true, state })
    } catch (error) {
      // Browsers throw when the address changes too often.
      logError('urlAction', 'navigate', 'UrlActionProvider', error)
    }
  }, [location, navigate, setNewestAction])

  // Only once the address is clean: the screen that acts may navigate and keep the query, action included.
  const pendingAction = readAction(location.search) ? null : newestAction
  const urlActions = useMemo(
    () => ({
      pendingAction,
      consumeAction() {
        setNewestAction(null)
        return pendingAction
      },
    }),
    [pendingAction, setNewestAction],
  )
  return <UrlActionContext value={urlActions}>{isReady && children}</UrlActionContext>
}
