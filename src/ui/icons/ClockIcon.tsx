import { type IconProps, SvgIcon } from './SvgIcon'

export const ClockIcon = (props: IconProps) => (
  <SvgIcon width={14} height={14} viewBox="0 0 14 14" {...props}>
    <path
      fillRule="evenodd"
      d="M7 0a7 7 0 1 1 0 14A7 7 0 0 1 7 0zM7 1.500a5.500 5.500 0 1 0 0 11a5.500 5.500 0 0 0 0-11zM6.300 3h1.400v4.700H3.500V6.300h2.800z"
    />
  </SvgIcon>
)
