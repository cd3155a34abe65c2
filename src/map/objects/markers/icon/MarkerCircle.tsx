import { DrawnIcon, type IconProps } from '@/ui/icons/DrawnIcon'

/** A disc with a white rim. */
export const MarkerCircle = (props: IconProps) => (
  <DrawnIcon width={27} height={27} viewBox="0 0 27 27" {...props}>
    <circle cx="13.5" cy="13.5" r="13" stroke="#fff" />
  </DrawnIcon>
)
