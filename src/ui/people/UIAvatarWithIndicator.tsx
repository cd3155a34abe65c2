import { UIAvatar, type UIAvatarProps } from './UIAvatar'
import { type AvatarIndicatorOptions, UIAvatarIndicator } from './UIAvatarIndicator'

export const UIAvatarWithIndicator = ({
  placement,
  renderIndicator,
  ...avatar
}: UIAvatarProps & AvatarIndicatorOptions) => (
  <UIAvatarIndicator
    size={avatar.size}
    avatarStyle={avatar.avatarStyle}
    placement={placement}
    renderIndicator={renderIndicator}
  >
    <UIAvatar allowRandomBgColor {...avatar} />
  </UIAvatarIndicator>
)
