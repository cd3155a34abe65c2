import { logError } from '@/core/reporting/logError'
import { ToggleGroup } from '@/ui/inputs/ToggleGroup'
import { useSaveSoon } from '@/ui/inputs/useSaveSoon'
import { UpdateUserTextChannelSettingMutation } from './UpdateUserTextChannelSettingMutation'

interface Props {
  channelId: string
  title: string
  isMuted: boolean
}

/** Turns the notifications of a conversation off. */
export function MuteToggle({ channelId, title, isMuted }: Props) {
  const saveSoon = useSaveSoon(
    UpdateUserTextChannelSettingMutation,
    ({ message }) => logError('UpdateUserTextChannelSettingsMutation', 'updateMute', 'MuteToggle', message),
    channelId,
  )
  return (
    <ToggleGroup
      label={title}
      toggleable
      value={isMuted}
      onOptionChanged={(isMuted) => saveSoon({ channelId, notificationSetting: 'unset', isMuted })}
    />
  )
}
