import { type IconProps, SvgIcon } from '@/ui/icons/SvgIcon'

export const MarkerEventIcon = (props: IconProps) => (
  <SvgIcon width={12} height={12} viewBox="0 0 12 12" {...props}>
    <path
      fillRule="evenodd"
      d="M3 0h1.2v1.3h3.6V0H9v1.3h1A1.7 1.7 0 0 1 11.7 3v7.2A1.7 1.7 0 0 1 10 11.9H2A1.7 1.7 0 0 1 .3 10.2V3A1.7 1.7 0 0 1 2 1.3h1zM2 4.9v1.9h2V4.9zM5 4.9v1.9h2V4.9zM8 4.9v1.9h2V4.9zM2 8v1.9h2V8zM5 8v1.9h2V8zM8 8v1.9h2V8z"
    />
  </SvgIcon>
)
