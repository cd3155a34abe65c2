interface Props {
  w?: number
  h?: number
  className?: string
}

/** A gap between two elements, in pixels: `h` in a column, `w` in a row. */
export const UISpacer = ({ w = 0, h = 0, className }: Props) =>
  w || h ? (
    <div className={className} style={{ flex: 'none', width: h ? '100%' : w, height: w ? undefined : h }} />
  ) : null
