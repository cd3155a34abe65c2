import { type IconProps, SvgIcon } from './SvgIcon'

export const PlacePinIcon = (props: IconProps) => (
  <SvgIcon width={18} height={22} viewBox="0 0 18 22" {...props}>
    <path
      fillRule="evenodd"
      d="M9 21.6C6.06 19.29 0.6 16.98 0.6 9a8.4 8.4 0 0 1 16.8 0C17.4 16.98 11.94 19.29 9 21.6zM5.8 9a3.2 3.2 0 1 0 6.4 0a3.2 3.2 0 1 0 -6.4 0z"
    />
  </SvgIcon>
)
