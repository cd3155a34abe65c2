import { useId } from 'react'
import newMessage from '../images/files/new-message.svg?inline'
import { DrawnIcon, type IconProps } from './DrawnIcon'

/** The one icon of the set that is a picture, in colours of its own. */
export const NewMessageFabIcon = (props: IconProps) => {
  const id = useId()
  return (
    <DrawnIcon width={28} height={29} viewBox="0 0 28 29" {...props}>
      <path fill={`url(#${id})`} d="M0 0h28v29H0z" />
      <defs>
        <pattern id={id} width="1" height="1">
          <image href={newMessage} width="28" height="29" preserveAspectRatio="xMidYMid meet" />
        </pattern>
      </defs>
    </DrawnIcon>
  )
}
