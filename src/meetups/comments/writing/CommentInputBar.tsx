import checkmark from 'ionicons/svg/checkmark.svg?raw'
import closeIcon from 'ionicons/svg/close.svg?raw'
import sendIcon from 'ionicons/svg/send.svg?raw'
import type { KeyboardEvent, RefObject } from 'react'
import type { MeetupCommentPane_me$data } from '@/__generated__/MeetupCommentPane_me.graphql'
import { isForInputMethod } from '@/core/device/isForInputMethod'
import { isEmbeddedInMrl } from '@/core/host/hostBridge'
import { Trans } from '@/core/i18n/Trans'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { classNames } from '@/ui/classNames'
import { useGetQuillmarDialog } from '@/ui/get-quillmar/GetQuillmarDialogContext'
import { UITextInput } from '@/ui/inputs/UITextInput'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { UIText } from '@/ui/text/UIText'
import { useToast } from '@/ui/toasts/ToastContext'
import type { ReplyTarget } from '../thread/MeetupCommentThread'
import styles from './CommentInputBar.module.css'
import type { getWritingHint } from './getWritingHint'
import { UnsentComments } from './UnsentComments'
import type { useCommentDraft } from './useCommentDraft'

const MAX_COMMENT_LENGTH = 280

interface Props {
  me: MeetupCommentPane_me$data
  draft: ReturnType<typeof useCommentDraft>
  hint: ReturnType<typeof getWritingHint>
  field: RefObject<HTMLIonInputElement | null>
  startsWriting: boolean
  replyTarget: ReplyTarget | null
  closeReply: () => void
}

/** The field for a new comment. If the person can't write one, a tap explains why. */
export function CommentInputBar({ me, draft, hint, field, startsWriting, replyTarget, closeReply }: Props) {
  const { t } = useTranslation()
  const { showFeedbackToast } = useToast()
  const { showGetQuillmarDialog } = useGetQuillmarDialog()
  const { text, isEditing } = draft
  const isBlank = !text.trim()
  const mayWrite = !isEmbeddedInMrl && (hint === 'ADD_COMMENT' || isEditing)

  const explain = () => {
    if (isEmbeddedInMrl) showGetQuillmarDialog()
    else if (hint === 'MEETUP_ORGANIZERS_ONLY_INPUT_PLACEHOLDER') {
      showFeedbackToast(t('COMMENTS_FOR_ORGANIZERS_ONLY'), 'badge')
    } else showFeedbackToast(t(hint), 'chatFilled')
  }
  const submit = () => {
    draft.submit()
    // The button is disabled once the field is empty, and would lose the focus.
    void field.current?.setFocus()
  }
  const pressKey = ({ key, nativeEvent }: KeyboardEvent) => {
    if (key !== 'Enter' || isForInputMethod(nativeEvent)) return
    if (mayWrite) draft.submit()
    else explain()
  }

  const renderButtons = () =>
    isEditing ? (
      <div className={styles.buttons}>
        <UIIconButton
          icon={closeIcon}
          size={16}
          color="white"
          aria-label={t('CANCEL')}
          className={classNames(styles.round, styles.cancel)}
          onClick={draft.cancelEditComment}
        />
        <UIIconButton
          icon={checkmark}
          size={16}
          color="white"
          aria-label={t('SAVE')}
          className={classNames(styles.round, styles.confirm)}
          disabled={isBlank}
          onClick={submit}
        />
      </div>
    ) : (
      <UIIconButton
        icon={sendIcon}
        size={24}
        color={text ? 'primary' : 'medium'}
        aria-label={t('SEND')}
        disabled={isBlank || !mayWrite}
        onClick={submit}
      />
    )

  return (
    <div className={classNames(styles.bar, replyTarget !== null && styles.replying)}>
      <UnsentComments draft={draft} />
      {replyTarget?.creatorName && (
        <div className={styles.target}>
          <UIText variant="body2" color="medium" textOverflow="ellipsis">
            <Trans
              i18nKey="REPLYING_TO_COMMENT"
              values={{ creatorName: replyTarget.creatorName }}
              components={{ BOLD: <b /> }}
            />
          </UIText>
          <UIIconButton
            icon={closeIcon}
            size={20}
            color="medium"
            aria-label={t('CLOSE')}
            onClick={closeReply}
          />
        </div>
      )}
      <div className={styles.row}>
        <UserAvatar userId={me.id} avatarUrl={me.avatarUrl} name={me.displayName} size={50} />
        {/* biome-ignore lint/a11y/noStaticElementInteractions: the field inside gets the focus */}
        <div className={styles.box} onClick={mayWrite ? undefined : explain} onKeyDown={pressKey}>
          <UITextInput
            inputRef={field}
            autofocus={startsWriting && mayWrite}
            className={classNames(styles.field, !mayWrite && styles.closed)}
            value={text}
            maxlength={MAX_COMMENT_LENGTH}
            readonly={!mayWrite}
            placeholder={t(hint)}
            aria-label={t(hint)}
            enterkeyhint="send"
            autocapitalize="sentences"
            autocorrect
            spellcheck
            onionInput={({ detail }) => draft.setText(detail.value ?? '')}
          />
        </div>
        {renderButtons()}
      </div>
    </div>
  )
}
