import { type IconProps, SvgIcon } from './SvgIcon'

export const LocationPinIcon = (props: IconProps) => (
  <SvgIcon width={19} height={23} viewBox="0 0 19 23" {...props}>
    <path
      fillRule="evenodd"
      d="M9.5 22.3C6.53 19.93 1 17.57 1 9.5a8.5 8.5 0 0 1 17 0C18 17.57 12.47 19.93 9.5 22.3zM9.5 19.4C7.19 17.59 2.9 15.77 2.9 9.5a6.6 6.6 0 0 1 13.2 0C16.1 15.77 11.81 17.59 9.5 19.4zM6 9.5a3.5 3.5 0 1 0 7 0a3.5 3.5 0 1 0 -7 0zM7.8 9.5a1.7 1.7 0 1 0 3.4 0a1.7 1.7 0 1 0 -3.4 0z"
    />
  </SvgIcon>
)
