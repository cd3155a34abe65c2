/** One player of Obrinth asks another to hatch a creature for them. */
export interface HatchRequest {
  id: string
  /** The conversation that contains its message. */
  channelId: string
  senderId: string
  recipientId: string
  kipletName: string
  /** In seconds since 1970. */
  expiresAt: number
  status: 'PENDING' | 'ACCEPTED' | 'REJECTED'
}

const [IN_2020, IN_2100] = [1_577_836_800, 4_102_444_800]

const askAda = (kipletName: string, changes: Partial<HatchRequest> = {}): HatchRequest => ({
  id: `hatch-${kipletName}`,
  channelId: 'odds-and-ends',
  senderId: 'greta',
  recipientId: 'ada',
  kipletName,
  expiresAt: IN_2100,
  status: 'PENDING',
  ...changes,
})

/** One in each state. Requests are created in the game, so a fresh backend makes these up. */
export const createHatchRequests = (): HatchRequest[] => [
  askAda('Pim', { expiresAt: IN_2020, status: 'ACCEPTED' }),
  askAda('Pop', { status: 'REJECTED' }),
  askAda('Pia', { status: 'ACCEPTED' }),
  askAda('Pip'),
]

/** The message that brings a request. */
export const writeRequest = ({ id, senderId, kipletName, expiresAt }: HatchRequest) => ({
  senderId,
  messageType: 'obrinth-hatch-request',
  metadata: {
    obrinthRequestId: id,
    obrinthPhotoId: `creatures/${kipletName}`,
    obrinthExpiryTimeUnix: String(expiresAt),
  },
})

/** The message that brings the answer. */
export const writeAnswer = ({ id, recipientId, kipletName, status }: HatchRequest) =>
  status === 'ACCEPTED'
    ? {
        senderId: recipientId,
        messageType: 'obrinth-hatch-request-accepted',
        metadata: {
          obrinthRequestId: id,
          obrinthKipletName: kipletName,
          obrinthHatchDeepLink: `https://obrinth.example/hatch/${id}`,
        },
      }
    : {
        senderId: recipientId,
        messageType: 'obrinth-hatch-request-rejected',
        metadata: { obrinthKipletName: kipletName },
      }
