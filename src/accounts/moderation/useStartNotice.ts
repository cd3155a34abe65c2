import { useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { perSession } from '@/core/graphql/perSession'

const getClosedNotices = perSession(() => new Set<string>())

/**
 * Whether a notice that shows at the start is open, and the function that closes it. It then stays closed until the
 * next start, even if the pages around it are mounted again, as after sharing a picture.
 */
export function useStartNotice(name: string, isNeeded: boolean): [isOpen: boolean, close: () => void] {
  const environment = useRelayEnvironment()
  const [isOpen, setIsOpen] = useState(() => isNeeded && !getClosedNotices(environment).has(name))
  const close = () => {
    getClosedNotices(environment).add(name)
    setIsOpen(false)
  }
  return [isOpen, close]
}
