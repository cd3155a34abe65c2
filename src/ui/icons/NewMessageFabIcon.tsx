import { useId } from 'react'
import newMessage from '../images/files/new-message.svg?inline'
import { type IconProps, SvgIcon } from './SvgIcon'

/** The only icon in the set that is a picture with its own colours. */
export const NewMessageFabIcon = (props: IconProps) => {
  const id = useId()
  return (
    <SvgIcon width={28} height={29} viewBox="0 0 28 29" {...props}>
      <path fill={`url(#${id})`} d="M0 0h28v29H0z" />
      <defs>
        <pattern id={id} width="1" height="1">
          <image href={newMessage} width="28" height="29" preserveAspectRatio="xMidYMid meet" />
        </pattern>
      </defs>
    </SvgIcon>
  )
}
