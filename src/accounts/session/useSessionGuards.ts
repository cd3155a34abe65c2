import { useEffect, useEffectEvent, useMemo, useState } from 'react'
import { isSignIn } from '@/core/http/ApiEndpoints'
import type { HttpResponse } from '@/core/http/HttpError'
import { AUTHORIZATION_HEADER } from '@/core/http/headers'
import { httpClient } from '@/core/http/httpClient'
import { concernsSession } from '@/core/http/sessionTokens'
import { useAccountViolations } from '../moderation/AccountViolationsContext'

/** The body of a 403 response to a banned or suspended person. Other refusals lack these fields. */
interface Violation {
  isBanned?: boolean
  isSuspended?: boolean
  expirationMs?: number | null
  reasons?: string[] | null
}

/** Watches the signed-in app's requests for signs that the session has ended, for as long as it is told to. */
export function useSessionGuards(isStaying: () => boolean, logoutGracefully: () => Promise<void>) {
  const { setIsBanned, setIsSuspended } = useAccountViolations()
  const [listensFor401s, setListensFor401s] = useState(false)
  const [checksTokens, setChecksTokens] = useState(false)

  const endRefusedSession = useEffectEvent(({ status, data }: HttpResponse) => {
    if (!isStaying()) return
    logoutGracefully()
    if (status !== 403) return
    const { isBanned, isSuspended, expirationMs, reasons } = Object(data) as Violation
    if (isBanned) setIsBanned(reasons)
    else if (isSuspended) setIsSuspended(expirationMs, reasons)
  })
  useEffect(() => {
    if (!listensFor401s) return
    return httpClient.addFailureStep(async ({ response }, request) => {
      const isRefused = response.status === 401 || response.status === 403
      if (isRefused && (await concernsSession(request))) endRefusedSession(response)
    })
  }, [listensFor401s])

  const endLostSession = useEffectEvent(() => {
    if (isStaying()) logoutGracefully()
  })
  useEffect(() => {
    if (!checksTokens) return
    return httpClient.addRequestStep(({ url, headers }) => {
      if (headers.has(AUTHORIZATION_HEADER)) return
      endLostSession()
      // The backend would refuse a request without a session, and a message that is refused is not kept.
      if (!isSignIn(url)) throw new DOMException('The session has ended', 'AbortError')
    })
  }, [checksTokens])

  return useMemo(
    () => ({
      listenFor401Responses: () => setListensFor401s(true),
      stopListeningFor401s: () => setListensFor401s(false),
      listenForNoToken: () => setChecksTokens(true),
      stopListeningForNoToken: () => setChecksTokens(false),
    }),
    [],
  )
}
