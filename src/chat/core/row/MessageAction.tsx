import { UIText } from '@/ui/text/UIText'
import styles from './MessageAction.module.css'

interface Props {
  onClick: () => void
  dataTestListId?: string
  children: string
}

/** A small text button in a message. */
export const MessageAction = ({ onClick, dataTestListId, children }: Props) => (
  <button type="button" className={styles.action} onClick={onClick} data-test-list-id={dataTestListId}>
    <UIText variant="subtitle2" weight="semiBold">
      {children}
    </UIText>
  </button>
)
