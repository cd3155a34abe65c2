import type { MouseEvent } from 'react'
import { useRelayEnvironment } from 'react-relay'
import type { Environment } from 'relay-runtime'
import { useTranslation } from '@/core/i18n/useTranslation'
import { parseShortLink, type ShortLink } from '@/core/navigation/deep-links/parseShortLink'
import { findLinkedMeetup } from '@/core/navigation/deep-links/resolveShortLink'
import { getClubFeedEventPath } from '@/core/navigation/routes/clubPaths'
import { getMeetupMapPath } from '@/core/navigation/routes/mapObjectPaths'
import { useNavigate, useReadLocation } from '@/core/navigation/useNavigate'
import { logError } from '@/core/reporting/logError'
import { UILink } from '@/ui/links/UILink'
import { useToast } from '@/ui/toasts/ToastContext'

/** Where a meetup stands: in its group's list, or on the map if it has no group. */
async function findMeetupPath(environment: Environment, shortLink: ShortLink, link: string): Promise<string> {
  const meetup = await findLinkedMeetup(environment, shortLink, link)
  const path = meetup.clubId ? getClubFeedEventPath(meetup.clubId, meetup.id) : getMeetupMapPath(meetup)
  if (!path) throw new Error(`Short link leads to no meetup: ${link}`)
  return path
}

/** A short link to a meetup, which a tap opens in the app. */
export function MessageListItemShortLink({ link }: { link: string }) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const navigate = useNavigate()
  const readLocation = useReadLocation()
  const { showFeedbackToast } = useToast()

  const open = async (event: MouseEvent) => {
    event.preventDefault()
    const shortLink = parseShortLink(link)!
    const { key } = readLocation()
    try {
      const path = await findMeetupPath(environment, shortLink, link)
      // Otherwise they have gone elsewhere meanwhile.
      if (readLocation().key === key) navigate(path)
    } catch (error) {
      logError(shortLink.errorSource, 'handleShortLinkMessageClick', 'MessageListItemShortLink', error)
      const isOffline = !navigator.onLine
      showFeedbackToast(
        t(isOffline ? 'SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN' : 'MEETUP_DOES_NOT_EXIST'),
        'none',
        true,
      )
    }
  }
  return (
    <UILink href={link} onClick={open}>
      {link}
    </UILink>
  )
}
