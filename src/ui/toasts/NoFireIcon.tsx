import { type IconProps, SvgIcon } from '../icons/SvgIcon'

export const NoFireIcon = (props: IconProps) => (
  <SvgIcon width={17} height={15} viewBox="0 0 17 15" {...props}>
    <path
      fill="none"
      stroke="currentColor"
      strokeWidth={1.4}
      strokeLinecap="round"
      strokeLinejoin="round"
      d="M8.8.9c.6 2.4-.8 3.6-1.9 4.9-.5.6-.9 1.2-1 1.9-.6-.4-.9-1-.9-1.6C3.7 7 3 8.3 3 9.7c0 2.7 2.4 4.4 5.5 4.4s5.5-1.8 5.5-4.7C14 6 10.9 5 8.8.9zM2 1.5 15 13.5"
    />
  </SvgIcon>
)
