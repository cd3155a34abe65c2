import { type IconProps, SvgIcon } from './SvgIcon'

export const PhotoIcon = (props: IconProps) => (
  <SvgIcon width={69} height={59} viewBox="0 0 69 59" {...props}>
    <path
      fillRule="evenodd"
      d="M8 0h53a8 8 0 0 1 8 8v43a8 8 0 0 1 -8 8h-53a8 8 0 0 1 -8 -8v-43a8 8 0 0 1 8 -8zM9 5h51a4 4 0 0 1 4 4v41a4 4 0 0 1 -4 4h-51a4 4 0 0 1 -4 -4v-41a4 4 0 0 1 4 -4zM14.5 19a5.5 5.5 0 1 0 11 0a5.5 5.5 0 1 0 -11 0zM9 50V43L22.5 30.5a3 3 0 0 1 4 0L33 36.6 45.5 22.4a3 3 0 0 1 4.5 0L60 34v16z"
    />
  </SvgIcon>
)
