import type { SVGProps } from 'react'

/** A line with a diamond and an open chevron at each end. */
export const CorvantaLineSeparator = (props: SVGProps<SVGSVGElement>) => (
  <svg
    viewBox="0 0 928 31"
    width="100%"
    aria-hidden
    fill="none"
    stroke="#59493a"
    strokeOpacity="0.3"
    strokeWidth="4"
    {...props}
  >
    <path d="M50 15.5H878M17 1.5L3 15.5l14 14M911 1.5l14 14-14 14" />
    <path d="M35 3.5l12 12-12 12-12-12zM893 3.5l12 12-12 12-12-12z" />
    <path
      d="M35 11l4.5 4.5-4.5 4.5-4.5-4.5zM893 11l4.5 4.5-4.5 4.5-4.5-4.5z"
      fill="#59493a"
      fillOpacity="0.3"
      stroke="none"
    />
  </svg>
)
