import { PlacePinIcon } from '@/ui/icons/PlacePinIcon'
import { UISpinner } from '@/ui/text/UISpinner'
import { PostChip } from '../audience/PostChip'

interface Props {
  /** The name of the place. While it is empty, a spinner shows. */
  value: string
  onClick?: () => void
}

/** Says where a post is. */
export const LocationChipButton = ({ value, onClick }: Props) => (
  <PostChip icon={<PlacePinIcon width={15} height={15} />} text={value} aria-busy={!value} onClick={onClick}>
    {!value && <UISpinner size={16} />}
  </PostChip>
)
