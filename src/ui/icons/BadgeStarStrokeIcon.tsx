import { type IconProps, SvgIcon } from './SvgIcon'

export const BadgeStarStrokeIcon = (props: IconProps) => (
  <SvgIcon width={26} height={25} viewBox="0 0 26 25" {...props}>
    <path
      fill="var(--color-primary)"
      stroke="var(--color-secondary)"
      strokeWidth="var(--stroke-width)"
      d="M10.41 4.08Q13 2.2 15.59 4.08L20.87 7.92Q23.46 9.8 22.47 12.84L20.45 19.06Q19.47 22.1 16.27 22.1L9.73 22.1Q6.53 22.1 5.55 19.06L3.53 12.84Q2.54 9.8 5.13 7.92z"
    />
    <path
      fill="var(--color-secondary)"
      d="M12.85 7.97Q13 7.6 13.15 7.97L14.23 10.73Q14.38 11.1 14.78 11.12L17.74 11.31Q18.14 11.33 17.83 11.59L15.54 13.47Q15.23 13.73 15.33 14.11L16.07 16.98Q16.17 17.37 15.84 17.15L13.34 15.56Q13 15.35 12.66 15.56L10.16 17.15Q9.83 17.37 9.93 16.98L10.67 14.11Q10.77 13.73 10.46 13.47L8.17 11.59Q7.86 11.33 8.26 11.31L11.22 11.12Q11.62 11.1 11.77 10.73z"
    />
  </SvgIcon>
)
