import { type IconProps, SvgIcon } from '@/ui/icons/SvgIcon'

export const LiveEventTicketIcon = (props: IconProps) => (
  <SvgIcon width={20} height={20} viewBox="0 0 20 20" {...props}>
    <path
      fillRule="evenodd"
      d="M1.8 3.5h16.4A1.8 1.8 0 0 1 20 5.3v2.5a2.2 2.2 0 0 0 0 4.4v2.5a1.8 1.8 0 0 1-1.8 1.8H1.8A1.8 1.8 0 0 1 0 14.7v-2.5a2.2 2.2 0 0 0 0-4.4V5.3A1.8 1.8 0 0 1 1.8 3.5zM10 5.5 8.7 8.5 5.4 8.8 7.9 11 7.2 14.2 10 12.5 12.8 14.2 12.1 11 14.6 8.8 11.3 8.5z"
    />
  </SvgIcon>
)
