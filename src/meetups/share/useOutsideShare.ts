import { useRelayEnvironment } from 'react-relay'
import { ExternalShareTarget } from '@/chat/share/ExternalShareTarget'
import { useCopyLink } from '@/chat/share/useCopyLink'
import { openOutside } from '@/core/device/openOutside'
import { shareNative } from '@/core/device/shareNative'
import { useTranslation } from '@/core/i18n/useTranslation'
import { buildClubEventDeepLink } from '@/core/navigation/deep-links/buildClubEventDeepLink'
import { useToast } from '@/ui/toasts/ToastContext'
import { useReportFailure } from '@/ui/toasts/useReportFailure'
import { CreateLinkMutation } from './CreateLinkMutation'
import { EXTERNAL_SHARE_URLS } from './externalShareUrls'

interface Meetup {
  readonly id: string
  readonly name: string
  readonly isPrivate: boolean
  readonly club?: { readonly id: string } | null
}

/** Shares the link to a meetup outside the app. For a private meetup, it shows an error instead. */
export function useOutsideShare({ id, name, isPrivate, club }: Meetup) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { showErrorToast } = useToast()
  const reportFailure = useReportFailure('EventRendererShareEventPane')
  const copyLink = useCopyLink()

  const createLink = async () => {
    const url = (await CreateLinkMutation.commit(environment, { eventId: id }))?.link?.url
    if (!url) throw new Error('The meetup has got no link')
    return url
  }

  return {
    async handleShareShortLinkClick(target: ExternalShareTarget) {
      if (isPrivate) return showErrorToast(t('CANNOT_SHARE_PRIVATE_MEETUPS'))
      const link = createLink()
      const share = async () =>
        target === ExternalShareTarget.COPY
          ? copyLink(link)
          : openOutside(EXTERNAL_SHARE_URLS[target](await link))
      await share().catch((error) => reportFailure('createLinkMutation', 'handleShareShortLinkClick', error))
    },
    async onExternalShare() {
      if (isPrivate) return showErrorToast(t('CANNOT_SHARE_PRIVATE_MEETUPS'))
      const link = await createLink().catch((error) =>
        reportFailure('createLinkMutation', 'shareEventExternally', error),
      )
      if (link) {
        shareNative('', '', link).catch((error) => reportFailure('shareLink', 'shareEventExternally', error))
      } else if (club) {
        // Without a short link, share the group's list of meetups instead, which opens at this one.
        shareNative(name, name, buildClubEventDeepLink(club.id, id)).catch(() => {})
      }
    },
  }
}
