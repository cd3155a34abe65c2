import type { SVGProps } from 'react'

export interface IconProps extends SVGProps<SVGSVGElement> {
  /** Names the picture for screen readers; without one it is decoration. */
  title?: string
  titleId?: string
}

/** The frame of every icon in the app's own set. It takes the colour of the text around it. */
export function SvgIcon({ title, titleId, children, ...props }: IconProps) {
  const hasName = Boolean(title || titleId || props['aria-label'])
  return (
    // biome-ignore lint/a11y/noSvgWithoutTitle: it has one when it means something
    <svg
      fill="currentColor"
      role={hasName ? 'img' : undefined}
      aria-hidden={hasName ? undefined : true}
      aria-labelledby={titleId}
      {...props}
    >
      {title ? <title id={titleId}>{title}</title> : null}
      {children}
    </svg>
  )
}
