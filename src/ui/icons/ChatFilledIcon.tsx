import { type IconProps, SvgIcon } from './SvgIcon'

export const ChatFilledIcon = (props: IconProps) => (
  <SvgIcon width={24} height={24} viewBox="0 0 24 24" {...props}>
    <path d="M5.5 3h13A3.5 3.5 0 0 1 22 6.5v9a3.5 3.5 0 0 1-3.5 3.5H8.3L3.7 22.2A1.1 1.1 0 0 1 2 21.3V6.5A3.5 3.5 0 0 1 5.5 3z" />
  </SvgIcon>
)
