import { type IconProps, SvgIcon } from './SvgIcon'

export const GroupsTabIcon = (props: IconProps) => (
  <SvgIcon
    width={24}
    height={24}
    viewBox="0 0 24 24"
    fill="none"
    stroke="currentColor"
    strokeWidth={2}
    strokeLinecap="round"
    strokeLinejoin="round"
    {...props}
  >
    <path d="M5.7 7.8a3 3 0 1 0 6 0a3 3 0 1 0-6 0zM2.2 19.5c0-3.2 2.7-5.3 6.5-5.3s6.5 2.1 6.5 5.3zM15.3 4.9a3 3 0 0 1 0 5.8M17.7 14.4c2.5.6 4.1 2.5 4.1 5.1h-2.7" />
  </SvgIcon>
)
