import { type IconProps, SvgIcon } from './SvgIcon'

export const ChatBubbleIcon = (props: IconProps) => (
  <SvgIcon width={25} height={21} viewBox="0 0 25 21" {...props}>
    <path
      fillRule="evenodd"
      d="M12.5.5C5.8.5.6 4.5.6 9.5c0 2.9 1.7 5.4 4.4 7.1-.1 1.4-.7 2.7-1.7 3.7 2.2 0 4.2-.8 5.7-2 1.1.2 2.3.3 3.5.3 6.7 0 11.9-4.1 11.9-9.1S19.2.5 12.5.5zM6 9.5a1.5 1.5 0 1 0 3 0a1.5 1.5 0 1 0 -3 0zM11 9.5a1.5 1.5 0 1 0 3 0a1.5 1.5 0 1 0 -3 0zM16 9.5a1.5 1.5 0 1 0 3 0a1.5 1.5 0 1 0 -3 0z"
    />
  </SvgIcon>
)
