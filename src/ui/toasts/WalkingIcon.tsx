import { type IconProps, SvgIcon } from '../icons/SvgIcon'

export const WalkingIcon = (props: IconProps) => (
  <SvgIcon width={28} height={28} viewBox="0 0 28 28" {...props}>
    <circle cx={15.5} cy={4.8} r={2.6} />
    <path
      fill="none"
      stroke="currentColor"
      strokeWidth={2.6}
      strokeLinecap="round"
      strokeLinejoin="round"
      d="M14.3 10.2 12.8 16.6 16.8 19.8 18 25M12.6 17.5 11.4 21.2 8 25M8.3 14.8 9.8 11.3 14.3 10 16.8 13.3 20.3 14.6"
    />
  </SvgIcon>
)
