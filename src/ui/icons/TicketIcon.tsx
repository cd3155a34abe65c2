import { type IconProps, SvgIcon } from './SvgIcon'

export const TicketIcon = (props: IconProps) => (
  <SvgIcon width={20} height={20} viewBox="0 0 20 20" {...props}>
    <path
      fillRule="evenodd"
      d="M3 4.5h14a1.5 1.5 0 0 1 1.5 1.5v2a2 2 0 0 0 0 4v2a1.5 1.5 0 0 1-1.5 1.5H3A1.5 1.5 0 0 1 1.5 14v-2a2 2 0 0 0 0-4V6A1.5 1.5 0 0 1 3 4.5zM10 6.4L9.1 8.75L6.6 8.9L8.54 10.48L7.9 12.9L10 11.55L12.1 12.9L11.46 10.48L13.4 8.9L10.9 8.75z"
    />
  </SvgIcon>
)
