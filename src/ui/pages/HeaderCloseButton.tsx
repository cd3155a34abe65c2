import closeIcon from 'ionicons/svg/close.svg?raw'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIIconButton } from '../actions/UIIconButton'

interface Props {
  onClick: () => void
  dataTestId?: string
}

/** For the header of a pane that people close, rather than go back from, such as a form. */
export const HeaderCloseButton = (props: Props) => (
  <UIIconButton {...props} icon={closeIcon} size={26} color="dark" aria-label={useTranslation().t('CLOSE')} />
)
