import { type IconProps, SvgIcon } from '../icons/SvgIcon'

export const CheckMarkIcon = (props: IconProps) => (
  <SvgIcon width={12} height={12} viewBox="0 0 12 12" {...props}>
    <path
      fill="none"
      stroke="currentColor"
      strokeWidth={2}
      strokeLinecap="round"
      strokeLinejoin="round"
      d="M1.5 6.8 4.4 9.6 10.5 2.6"
    />
  </SvgIcon>
)
