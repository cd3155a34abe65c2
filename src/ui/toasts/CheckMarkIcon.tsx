import { DrawnIcon, type IconProps } from '../icons/DrawnIcon'

export const CheckMarkIcon = (props: IconProps) => (
  <DrawnIcon width={12} height={12} viewBox="0 0 12 12" {...props}>
    <path
      fill="none"
      stroke="currentColor"
      strokeWidth={2}
      strokeLinecap="round"
      strokeLinejoin="round"
      d="M1.5 6.8 4.4 9.6 10.5 2.6"
    />
  </DrawnIcon>
)
