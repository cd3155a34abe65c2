import { type IconProps, SvgIcon } from './SvgIcon'

export const CheckCircleIcon = (props: IconProps) => (
  <SvgIcon width={14} height={15} viewBox="0 0 14 15" {...props}>
    <path
      fillRule="evenodd"
      d="M7 .5a7 7 0 1 1 0 14a7 7 0 0 1 0-14zM3.200 7.700l2.800 2.800 5-5-1.100-1.100L6 8.300 4.300 6.600z"
    />
  </SvgIcon>
)
