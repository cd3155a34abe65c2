import { type IconProps, SvgIcon } from './SvgIcon'

export const NotificationsTabSelectedIcon = (props: IconProps) => (
  <SvgIcon width={24} height={24} viewBox="0 0 24 24" {...props}>
    <path d="M12 2a1.3 1.3 0 0 1 1.3 1.3v.6c3.3.6 5.7 3.3 5.7 6.8v3.5l1.7 2.7c.5.9-.1 2.1-1.2 2.1h-15c-1.1 0-1.7-1.2-1.2-2.1L5 14.2v-3.5c0-3.5 2.4-6.2 5.7-6.8v-.6A1.3 1.3 0 0 1 12 2zM9.8 20.2h4.4a2.2 2.2 0 0 1-4.4 0z" />
  </SvgIcon>
)
