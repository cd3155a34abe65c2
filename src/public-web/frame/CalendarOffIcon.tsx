import { type IconProps, SvgIcon } from '@/ui/icons/SvgIcon'

export const CalendarOffIcon = (props: IconProps) => (
  <SvgIcon
    width={24}
    height={24}
    viewBox="0 0 24 24"
    {...props}
    fill="none"
    stroke="currentColor"
    strokeWidth={2}
    strokeLinecap="round"
    strokeLinejoin="round"
  >
    <path d="M9 5h9a2 2 0 0 1 2 2v9M19.400 19.400A2 2 0 0 1 18 20H6a2 2 0 0 1-2-2V7a2 2 0 0 1 1-1.700M16 3v4M8 3v1M4 10h6m4 0h6M3 3l18 18" />
  </SvgIcon>
)
