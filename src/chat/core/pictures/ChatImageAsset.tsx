interface Props {
  url: string
  /** In pixels. Without them, the picture's room is not known before it has loaded. */
  width?: number
  height?: number
  /** The largest box in which it is drawn, 300 pixels each by default. */
  maxWidth?: number
  maxHeight?: number
  /** A tap shows it large. */
  canPreview?: boolean
  shouldBlur?: boolean
}

/** A picture of a message. */
export const ChatImageAsset = ({ url }: Props) => <img src={url} alt="" width={100} />
