import { type IconProps, SvgIcon } from './SvgIcon'

export const PushPinIcon = (props: IconProps) => (
  <SvgIcon width={20} height={20} viewBox="0 0 20 20" {...props}>
    <path d="M12.3.9a1.1 1.1 0 0 1 1.6 0l5.2 5.2a1.1 1.1 0 0 1 0 1.6l-.4.4a1.1 1.1 0 0 1-1.1.3l-3.2 3.2c.5 1.9 0 3.7-1.2 4.9a.9.9 0 0 1-1.3 0l-3.6-3.6-5.5 5.5a1 1 0 0 1-1.6.1c-.3-.4-.2-.9.2-1.3l5.5-5.5L3.5 8.1a.9.9 0 0 1 0-1.3C4.7 5.6 6.5 5.1 8.4 5.6l3.2-3.2a1.1 1.1 0 0 1 .3-1.1z" />
  </SvgIcon>
)
