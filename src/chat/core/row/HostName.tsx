import { useTranslation } from '@/core/i18n/useTranslation'
import { CrownIcon } from '@/ui/icons/CrownIcon'
import { UIText } from '@/ui/text/UIText'

/** The name of a raid's host, as the players see it. */
export const HostName = ({ name }: { name: string }) => (
  <UIText weight="bold" color="dark">
    <bdi>{useTranslation().t('FLARE_CHAT_HOST_LABEL', { username: name })}</bdi>&nbsp;
    <CrownIcon width="1em" height="1em" />
  </UIText>
)
