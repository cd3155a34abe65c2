import add from 'ionicons/svg/add.svg?raw'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { usePreload } from '@/core/loading/usePreload'
import { toTitleCase } from '@/core/text/toTitleCase'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { useDialog } from '@/ui/dialogs/useDialog'

const CreateChannelFlow = lazyPart(() => import('./CreateChannelFlow'))

/** Opens the form for a new text channel. */
export function CreateChannelButton({ clubId }: { clubId: string }) {
  const { t } = useTranslation()
  usePreload(CreateChannelFlow)
  const creation = useDialog((_, controls) => <CreateChannelFlow clubId={clubId} {...controls} />)
  return (
    <>
      <UIIconButton
        icon={add}
        size={20}
        color="medium"
        aria-label={toTitleCase(t('CREATE_TEXT_CHANNEL'))}
        onClick={() => creation.open()}
      />
      {creation.dialog}
    </>
  )
}
