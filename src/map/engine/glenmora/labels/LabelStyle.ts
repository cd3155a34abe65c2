/** Sizes of names on the ground, as fractions of a tile's width. */
export const DEFAULT_LABEL_STYLE = {
  placeLabelFontSize: 0.05,
  placeLabelPadding: 0.01,
  /** Longer names continue on a second line. */
  placeLabelMaxWidth: 1,
  roadLabelFontSize: 0.05,
  roadLabelPadding: 0.01,
  roadLabelMaxWidth: 1,
}

export type LabelStyle = typeof DEFAULT_LABEL_STYLE
