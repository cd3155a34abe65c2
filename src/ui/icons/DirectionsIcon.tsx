import { type IconProps, SvgIcon } from './SvgIcon'

/** A road sign with an arrow that turns to the right. */
export const DirectionsIcon = (props: IconProps) => (
  <SvgIcon width={20} height={20} viewBox="0 0 20 20" {...props}>
    <path
      d="M10 1.6 18.400 10 10 18.400 1.600 10zM7 12.600V10.200A1.800 1.800 0 0 1 8.800 8.400H12.600M10.800 6.400 12.800 8.400 10.800 10.400"
      fill="none"
      stroke="currentColor"
      strokeWidth="1.500"
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </SvgIcon>
)
