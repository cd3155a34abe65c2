import { type IconProps, SvgIcon } from './SvgIcon'

export const MapPinIcon = (props: IconProps) => (
  <SvgIcon width={20} height={20} viewBox="0 0 20 20" {...props}>
    <path
      fillRule="evenodd"
      d="M10 19C7.55 16.8 3 14.65 3 8a7 7 0 0 1 14 0C17 14.65 12.45 16.8 10 19zM10 16.4C8.14 14.69 4.7 13.04 4.7 8a5.3 5.3 0 0 1 10.6 0C15.3 13.04 11.86 14.69 10 16.4zM7.9 8a2.1 2.1 0 1 0 4.2 0a2.1 2.1 0 1 0 -4.2 0z"
    />
  </SvgIcon>
)
