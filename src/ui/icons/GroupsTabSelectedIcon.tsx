import { type IconProps, SvgIcon } from './SvgIcon'

export const GroupsTabSelectedIcon = (props: IconProps) => (
  <SvgIcon width={24} height={24} viewBox="0 0 24 24" {...props}>
    <path d="M4.7 7.8a4 4 0 1 0 8 0a4 4 0 1 0-8 0zM1.2 19.4c0-3.9 3.2-6.2 7.5-6.2s7.5 2.3 7.5 6.2c0 .7-.5 1.1-1.1 1.1H2.3c-.6 0-1.1-.4-1.1-1.1zM13.9 11.4a4 4 0 1 0 .5-6.7 5.9 5.9 0 0 1-.5 6.7zM15.9 13.3c1.6 1.4 2.4 3.4 2.4 6.1 0 .4-.1.8-.2 1.1h3.6c.6 0 1.1-.4 1.1-1.1 0-3.5-2.8-5.8-6.9-6.1z" />
  </SvgIcon>
)
