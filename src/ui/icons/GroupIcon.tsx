import { type IconProps, SvgIcon } from './SvgIcon'

export const GroupIcon = (props: IconProps) => (
  <SvgIcon width={28} height={29} viewBox="0 0 28 29" {...props}>
    <path d="M13 9.2a5.2 5.2 0 1 0 10.4 0a5.2 5.2 0 1 0 -10.4 0zM8.6 25.5c0-5.5 4.1-9.3 9.5-9.3s9.5 3.8 9.5 9.3c0 .8-.6 1.3-1.4 1.3H10c-.8 0-1.4-.5-1.4-1.3zM3.7 11.6a3.9 3.9 0 1 0 7.8 0a3.9 3.9 0 1 0 -7.8 0zM.4 23.6c0-4.1 3-7 7.1-7 1 0 1.9.2 2.7.5-2.3 1.9-3.5 4.6-3.5 7.6H1.5c-.7 0-1.1-.5-1.1-1.1z" />
  </SvgIcon>
)
