import { type IconProps, SvgIcon } from './SvgIcon'

export const FlameIcon = (props: IconProps) => (
  <SvgIcon width={17} height={19} viewBox="0 0 17 19" {...props}>
    <path
      fillRule="evenodd"
      d="M9.1.3c.7 3.1-.9 4.7-2.3 6.3C6 7.5 5.4 8.3 5.2 9.3 4.4 8.8 4 8 4 7 1.7 8.5.4 10.4.4 12.6c0 3.7 3.6 6.2 8.1 6.2s8.1-2.7 8.1-6.6c0-4.7-4.2-6.1-7.5-11.9zM8.7 10.6c.2 1.7 2.5 2.2 2.5 4.1 0 1.4-1.2 2.3-2.7 2.3s-2.7-.9-2.7-2.3c0-1.8 2.3-2.3 2.9-4.1z"
    />
  </SvgIcon>
)
