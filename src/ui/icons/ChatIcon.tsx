import { type IconProps, SvgIcon } from './SvgIcon'

export const ChatIcon = (props: IconProps) => (
  <SvgIcon width={28} height={28} viewBox="0 0 28 28" {...props}>
    <path
      fillRule="evenodd"
      d="M14 3C6.8 3 1.2 7.7 1.2 13.6c0 3.3 1.8 6.2 4.6 8.1-.1 1.5-.8 2.8-1.9 3.8 2.3 0 4.5-.8 6.1-2.1 1.3.3 2.6.5 4 .5 7.2 0 12.8-4.5 12.8-10.3S21.2 3 14 3zM6.7 13.5a1.7 1.7 0 1 0 3.4 0a1.7 1.7 0 1 0 -3.4 0zM12.3 13.5a1.7 1.7 0 1 0 3.4 0a1.7 1.7 0 1 0 -3.4 0zM17.9 13.5a1.7 1.7 0 1 0 3.4 0a1.7 1.7 0 1 0 -3.4 0z"
    />
  </SvgIcon>
)
