import { type ReactNode, useRef } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { MessageListItemObrinthHatchRequest_Query } from '@/__generated__/MessageListItemObrinthHatchRequest_Query.graphql'
import { useRefresh } from '@/core/graphql/QueryViewContext'
import { useRefreshAfterAbsence } from '@/core/graphql/useRefreshAfterAbsence'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useOnReturn } from '@/core/state/useOnReturn'
import { RefreshAt } from '@/core/time/RefreshAt'
import { useRerender } from '@/core/time/useRerender'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { UIButton } from '@/ui/buttons/UIButton'
import { CheckCircleIcon } from '@/ui/icons/CheckCircleIcon'
import { ClockIcon } from '@/ui/icons/ClockIcon'
import { DeclinedIcon } from '@/ui/icons/DeclinedIcon'
import { KipletHeadIcon } from '@/ui/icons/KipletHeadIcon'
import { canMoveFocus } from '@/ui/layers/canMoveFocus'
import { BUTTON_ROW_HEIGHT, ButtonRow } from '../ButtonRow'
import { LazyCard } from '../LazyCard'
import { AcceptObrinthHatchRequestMutation } from './AcceptObrinthHatchRequestMutation'
import { RejectObrinthHatchRequestMutation } from './RejectObrinthHatchRequestMutation'

const State = ({ icon, children }: { icon: ReactNode; children: string }) => (
  <ButtonRow>
    <UIButton size="small" disabled>
      <span slot="start">{icon}</span>
      {children}
    </UIButton>
  </ButtonRow>
)

function Question({ requestId }: { requestId: string }) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const refresh = useRefresh()
  useRefreshAfterAbsence()
  const answer = (
    mutation: typeof AcceptObrinthHatchRequestMutation | typeof RejectObrinthHatchRequestMutation,
  ) =>
    mutation.commit(environment, { id: requestId }).catch((reason) => {
      // The answer may have arrived, or the request been answered on another device.
      void refresh()
      throw reason
    })
  return (
    <ButtonRow>
      <UIAsyncButton size="small" color="light" onClick={() => answer(RejectObrinthHatchRequestMutation)}>
        {t('NO_THANKS')}
      </UIAsyncButton>
      <UIAsyncButton
        size="small"
        color="success"
        uiButtonSlots={
          <span slot="start">
            <KipletHeadIcon />
          </span>
        }
        onClick={() => answer(AcceptObrinthHatchRequestMutation)}
      >
        {t('ACCEPT')}
      </UIAsyncButton>
    </ButtonRow>
  )
}

function Answer({ requestId, status }: { requestId: string; status: string | null | undefined }) {
  const { t } = useTranslation()
  const answer = useRef<HTMLDivElement>(null)
  const isAnswered = status === 'ACCEPTED' || status === 'REJECTED'
  // The focused button is gone. From here, people can go on to the next request, and they hear that it worked.
  useOnReturn(isAnswered, () => canMoveFocus() && answer.current!.focus({ preventScroll: true }))
  if (!isAnswered) return <Question requestId={requestId} />
  return (
    <div ref={answer} tabIndex={-1}>
      {status === 'ACCEPTED' ? (
        <State icon={<CheckCircleIcon />}>{t('ACCEPTED')}</State>
      ) : (
        <State icon={<DeclinedIcon />}>{t('DECLINED')}</State>
      )}
    </div>
  )
}

interface Props {
  requestId: string
  /** In milliseconds since 1970, by this device's clock. Without a number, the request never expires. */
  expiresAt: number
}

/** Lets the person answer a request, or says what became of it. After its time, it has expired, whatever the answer. */
export default function HatchAnswer({ requestId, expiresAt }: Props) {
  const { t } = useTranslation()
  const rerender = useRerender()
  if (expiresAt < Date.now()) return <State icon={<ClockIcon />}>{t('EXPIRED')}</State>
  return (
    <>
      {!Number.isNaN(expiresAt) && <RefreshAt refreshAt={expiresAt + 1} onFinished={rerender} />}
      <LazyCard<MessageListItemObrinthHatchRequest_Query>
        query={graphql`
          query MessageListItemObrinthHatchRequest_Query($requestId: ID!) {
            obrinthHatchRequest(id: $requestId) {
              id
              status
            }
          }
        `}
        variables={{ requestId }}
        height={BUTTON_ROW_HEIGHT}
        Box={ButtonRow}
        unavailable={t('HATCH_REQUEST_IS_GONE')}
        refusal={() => undefined}
      >
        {({ obrinthHatchRequest }) =>
          obrinthHatchRequest && <Answer requestId={requestId} status={obrinthHatchRequest.status} />
        }
      </LazyCard>
    </>
  )
}
