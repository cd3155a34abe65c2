import { type PropsWithChildren, useEffect, useMemo } from 'react'
import { useCoachmarkIntent } from '@/accounts/hints/CoachmarkIntentContext'
import { lazyPart } from '@/core/loading/lazyPart'
import type { ActionData } from '@/core/navigation/url-actions/actionData'
import { PostCreationContext } from '@/posts/create/PostCreationContext'
import { useDialog } from '@/ui/dialogs/useDialog'

const PostCreationFlow = lazyPart(() => import('@/posts/create/PostCreationFlow'))

/** What a link asks for, as written in the address. */
interface Link {
  search: string
  data: ActionData
}

/** Lets links open the form for a new post over the map that this is in. */
export function PostCreationProvider({ children }: PropsWithChildren) {
  const { setIsIntentPending } = useCoachmarkIntent()
  const { open, dialog, isOpen } = useDialog(({ search, data }: Link, controls) => (
    <PostCreationFlow search={search} data={data} {...controls} />
  ))
  const creation = useMemo(
    () => ({
      handleShowCreatePostFromUrl(search: string, data: ActionData) {
        setIsIntentPending(true)
        open({ search, data })
      },
    }),
    [open, setIsIntentPending],
  )
  // The channel's greetings come afterwards.
  useEffect(() => {
    if (isOpen) return () => setIsIntentPending(false)
  }, [isOpen, setIsIntentPending])
  return (
    <PostCreationContext value={creation}>
      {children}
      {dialog}
    </PostCreationContext>
  )
}
