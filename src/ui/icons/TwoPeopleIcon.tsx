import { type IconProps, SvgIcon } from './SvgIcon'

export const TwoPeopleIcon = (props: IconProps) => (
  <SvgIcon width={28} height={18} viewBox="0 0 28 18" {...props}>
    <path d="M4.6 4.4a3.7 3.7 0 1 0 7.4 0a3.7 3.7 0 1 0 -7.4 0zM1.6 16.2c0-3.9 2.9-6.6 6.7-6.6s6.7 2.7 6.7 6.6c0 .7-.5 1.1-1.2 1.1H2.8c-.7 0-1.2-.4-1.2-1.1zM16 4.4a3.7 3.7 0 1 0 7.4 0a3.7 3.7 0 1 0 -7.4 0zM16.5 17.3c.2-.4.3-.8.3-1.2 0-2.3-.8-4.3-2.2-5.7 1.4-.5 3.2-.8 5.1-.8 3.8 0 6.7 2.7 6.7 6.6 0 .7-.5 1.1-1.2 1.1z" />
  </SvgIcon>
)
