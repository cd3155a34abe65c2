import type { Person } from '@/ui/people/usePersonName'

interface Props {
  messageRequestId: string
  channelId: string
  /** Who has begun the conversation. Missing when their account is gone. */
  stranger: (Person & { readonly id: string }) | undefined
  /** Leaves the conversation. */
  close: () => void
}

/** Stands in place of the composer until the person has answered whether they want to talk. */
export function MessageRequestOptions(_props: Props) {
  return null
}
