import { type IconProps, SvgIcon } from './SvgIcon'

export const DiscordLogoIcon = (props: IconProps) => (
  <SvgIcon width={32} height={24} viewBox="0 0 127.14 96.36" {...props}>
    <path
      fillRule="evenodd"
      d="M80 0Q94 2.5 107.5 8Q130.5 42 126.5 80Q112 91.5 95 96.3Q91 91 87.5 85Q93 83 98 80L95.5 78Q63.57 92.5 31.6 78L29.1 80Q34 83 39.6 85Q36 91 32.1 96.3Q15 91.5 0.6 80Q-3.4 42 19.6 8Q33 2.5 47.1 0Q49.5 3.5 51 7.3Q63.57 5.4 76.1 7.3Q77.6 3.5 80 0zM31 53a11.4 12.7 0 1 0 22.8 0a11.4 12.7 0 1 0 -22.8 0zM73.3 53a11.4 12.7 0 1 0 22.8 0a11.4 12.7 0 1 0 -22.8 0z"
    />
  </SvgIcon>
)
