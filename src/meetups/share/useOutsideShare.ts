import { useRelayEnvironment } from 'react-relay'
import { ExternalShareTarget } from '@/chat/share/ExternalShareTarget'
import { useCopyLink } from '@/chat/share/useCopyLink'
import { shareNative } from '@/core/device/shareNative'
import { useTranslation } from '@/core/i18n/useTranslation'
import { buildClubEventDeepLink } from '@/core/navigation/deep-links/buildClubEventDeepLink'
import { logError } from '@/core/reporting/logError'
import { useToast } from '@/ui/toasts/ToastContext'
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
  const copyLink = useCopyLink()

  /** Creates a short link to the meetup. If that fails, it shows an error and resolves with nothing. */
  const createLink = async (method: string) => {
    try {
      return (await CreateLinkMutation.commit(environment, { eventId: id }))?.link?.url
    } catch (error) {
      logError('createLinkMutation', method, 'EventRendererShareEventPane', error)
      showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))
    }
  }

  return {
    async handleShareShortLinkClick(target: ExternalShareTarget) {
      if (isPrivate) return showErrorToast(t('CANNOT_SHARE_PRIVATE_MEETUPS'))
      const link = await createLink('handleShareShortLinkClick')
      if (!link) return
      if (target === ExternalShareTarget.COPY) return copyLink(link)
      window.open(EXTERNAL_SHARE_URLS[target](link), '_blank', 'noopener')
    },
    async onExternalShare() {
      if (isPrivate) return showErrorToast(t('CANNOT_SHARE_PRIVATE_MEETUPS'))
      const link = await createLink('shareEventExternally')
      if (link) {
        shareNative('', '', link).catch((error) =>
          logError('shareLink', 'shareEventExternally', 'EventRendererShareEventPane', error),
        )
      } else if (club) {
        // Without a short link, share the group's list of meetups instead, which opens at this one.
        shareNative(name, name, buildClubEventDeepLink(club.id, id)).catch(() => {})
      }
    },
  }
}
