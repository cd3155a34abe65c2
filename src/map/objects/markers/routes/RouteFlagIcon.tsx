import { type IconProps, SvgIcon } from '@/ui/icons/SvgIcon'

export const RouteFlagIcon = (props: IconProps) => (
  <SvgIcon width={18} height={18} viewBox="0 0 18 18" {...props}>
    <path
      d="M4.5 2.3c3-1.5 5.5 1.2 9.8-.2a.8.8 0 0 1 1 .8v6.5a.9.9 0 0 1-.6.8c-4.1 1.4-6.7-1-9.2.1v5.2a1.2 1.2 0 0 1-2.4 0V3.2a1 1 0 0 1 1.4-.9z"
      stroke="#fff"
      strokeWidth="1.5"
      strokeLinejoin="round"
      paintOrder="stroke"
    />
  </SvgIcon>
)
