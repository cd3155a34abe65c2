import informationCircle from 'ionicons/svg/information-circle-outline.svg?raw'
import type { ComponentProps } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { usePreload } from '@/core/loading/usePreload'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { useDialog } from '@/ui/dialogs/useDialog'
import { HeaderEnd } from '@/ui/pages/HeaderEnd'
import { TestIds } from '@/ui/test-ids'
import type DMSettingsPane from './DMSettingsPane'

const LazyDMSettingsPane = lazyPart(() => import('./DMSettingsPane'))

type Props = Pick<ComponentProps<typeof DMSettingsPane>, 'channel' | 'jumpToMessage' | 'closeConversation'>

/** A button in the header of a conversation, which opens its settings. */
export function DMSettingsButton(props: Props) {
  const { t } = useTranslation()
  usePreload(LazyDMSettingsPane)
  const settings = useDialog((_, controls) => <LazyDMSettingsPane {...props} {...controls} />)
  return (
    <>
      <HeaderEnd>
        <UIIconButton
          icon={informationCircle}
          size={26}
          color="dark"
          aria-label={t('SETTINGS')}
          dataTestId={TestIds.ChatInfoBtnId}
          onClick={() => settings.open()}
        />
      </HeaderEnd>
      {settings.dialog}
    </>
  )
}
