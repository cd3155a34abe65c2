import { useTranslation } from '@/core/i18n/useTranslation'
import { UITextInput } from '@/ui/inputs/UITextInput'
import { TestIds } from '@/ui/test-ids'

interface Props {
  groupName: string
  /** Called with each new value, which is empty when the field is cleared. */
  updateGroupName: (name: string) => void
}

export const GroupNameField = ({ groupName, updateGroupName }: Props) => (
  <div>
    <UITextInput
      label={useTranslation().t('GROUP_NAME')}
      value={groupName}
      onionInput={({ detail }) => updateGroupName(detail.value ?? '')}
      dataTestId={TestIds.UpdateGroupDmNameInputId}
    />
  </div>
)
