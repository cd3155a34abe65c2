import { UIButton } from '@/ui/buttons/UIButton'
import { FLARE_LOOKING_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import centred from '@/ui/pages/centred.module.css'
import { UISpacer } from '@/ui/text/UISpacer'
import { UIText } from '@/ui/text/UIText'

interface Props {
  errorMessage: string
  buttonText: string
  onButtonClick: () => void
}

export const PublicMapErrorView = ({ errorMessage, buttonText, onButtonClick }: Props) => (
  <div className={centred.column} role="alert">
    <UIImage src={FLARE_LOOKING_IMAGE} width={200} />
    <UIText weight="medium" color="medium">
      {errorMessage}
    </UIText>
    <UISpacer h={24} />
    <UIButton fill="outline" onClick={onButtonClick}>
      <UIText weight="bold">{buttonText}</UIText>
    </UIButton>
  </div>
)
