import type { MouseEvent } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { getFailureKind } from '@/core/graphql/getFailureKind'
import { useTranslation } from '@/core/i18n/useTranslation'
import { parseShortLink } from '@/core/navigation/deep-links/parseShortLink'
import { findLinkedMeetup } from '@/core/navigation/deep-links/resolveShortLink'
import { GO_BACK_ON_CLOSE } from '@/core/navigation/GO_BACK_ON_CLOSE'
import { useClubsPageBaseRoute } from '@/core/navigation/routes/ClubsPageBaseRouteContext'
import { getClubFeedEventPath } from '@/core/navigation/routes/clubPaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { useStillOnPageCheck } from '@/core/navigation/useStillOnPageCheck'
import { logError } from '@/core/reporting/logError'
import { useDialog } from '@/ui/dialogs/useDialog'
import { UILink } from '@/ui/links/UILink'
import { useToast } from '@/ui/toasts/ToastContext'
import { EventDetailsQR } from '../../cards/meetup/EventDetailsQR'
import { getMeetupEntryData } from '../../cards/meetup/getMeetupEntryData'
import { useChat } from '../ChatContext'

/** A short link to a meetup. A tap opens it in its group's list, or over the chat if it has no group. */
export function MessageListItemShortLink({ link }: { link: string }) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const navigate = useNavigate()
  const baseRoute = useClubsPageBaseRoute()
  const watchPage = useStillOnPageCheck()
  const { showFeedbackToast } = useToast()
  const entryData = getMeetupEntryData(useChat())
  const page = useDialog((eventId: string, controls) => (
    <EventDetailsQR {...controls} eventId={eventId} entryData={entryData} />
  ))

  const open = async (event: MouseEvent) => {
    event.preventDefault()
    const shortLink = parseShortLink(link)!
    const isStillHere = watchPage()
    try {
      const { id, clubId } = await findLinkedMeetup(environment, shortLink, link)
      if (!isStillHere()) return
      if (clubId) navigate(getClubFeedEventPath(clubId, id, baseRoute), { state: GO_BACK_ON_CLOSE })
      else page.open(id)
    } catch (error) {
      logError(shortLink.errorSource, 'handleShortLinkMessageClick', 'MessageListItemShortLink', error)
      const isOutOfReach = getFailureKind(error) === 'outOfReach'
      showFeedbackToast(
        t(isOutOfReach ? 'SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN' : 'MEETUP_DOES_NOT_EXIST'),
        'none',
        true,
      )
    }
  }
  return (
    <>
      <UILink href={link} onClick={open}>
        {link}
      </UILink>
      {page.dialog}
    </>
  )
}
