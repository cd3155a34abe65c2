import { type IconProps, SvgIcon } from './SvgIcon'

export const BadgeStarIcon = (props: IconProps) => (
  <SvgIcon width={16} height={16} viewBox="0 0 16 16" {...props}>
    <path
      fill="var(--color-outside)"
      d="M6.06 1.91Q8 0.5 9.94 1.91L13.67 4.62Q15.61 6.03 14.87 8.31L13.44 12.69Q12.7 14.97 10.3 14.97L5.7 14.97Q3.3 14.97 2.56 12.69L1.13 8.31Q0.39 6.03 2.33 4.62z"
    />
    <path
      fill="var(--color-inside)"
      d="M7.89 4.68Q8 4.4 8.11 4.68L8.92 6.71Q9.03 6.98 9.33 7L11.5 7.14Q11.8 7.16 11.57 7.36L9.9 8.75Q9.66 8.94 9.74 9.23L10.28 11.35Q10.35 11.64 10.1 11.48L8.25 10.31Q8 10.15 7.75 10.31L5.9 11.48Q5.65 11.64 5.72 11.35L6.26 9.23Q6.34 8.94 6.1 8.75L4.43 7.36Q4.2 7.16 4.5 7.14L6.67 7Q6.97 6.98 7.08 6.71z"
    />
  </SvgIcon>
)
