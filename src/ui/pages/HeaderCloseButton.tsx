import closeIcon from 'ionicons/svg/close.svg?raw'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIIconButton } from '../actions/UIIconButton'

interface Props {
  onClick: () => void
  dataTestId?: string
}

/** Stands at the start of the header of a pane that is closed and not left, such as a form. */
export const HeaderCloseButton = (props: Props) => (
  <UIIconButton {...props} icon={closeIcon} size={26} color="dark" aria-label={useTranslation().t('CLOSE')} />
)
