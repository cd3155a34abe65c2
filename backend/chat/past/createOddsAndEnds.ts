import { EVERYONE_MENTION } from '../../../src/chat/core/message/EVERYONE_MENTION'
import { messageIdFromTime } from '../../../src/chat/core/message/messageId'
import { createHatchRequests, writeAnswer, writeRequest } from '../../raids/HatchRequest'
import type { StoredMessage } from '../messages/StoredMessage'
import { createMapShares } from './createMapShares'
import { createMessages, createPhoto, type Line } from './createMessages'

const MINUTE_MS = 60_000
const HOUR_MS = 60 * MINUTE_MS

const invite = (id: string, name: string, visibility: 'public' | 'private') => ({
  messageType: 'club-invitation',
  metadata: { invitationClubId: id, invitationClubName: name, invitationClubVisibility: visibility },
})

const raidHost = {
  mrlRaidLobbyChatHostDisplayName: 'Bruno Okafor',
  mrlRaidLobbyChatHostTrainerName: 'BrunoTheBold',
}

const LONG_TEXT = `I wrote down how we did it, for everybody who asks.

**Before you go**
Eat something, charge your phone, and tell the others where you begin. Six people are enough if nobody is late, and eight are better, because somebody is always late.

**On the way**
1. Begin at the mill and keep the water on your left.
2. The first stop is behind the bakery. *Do not* go into the bakery, or you will never reach the second one.
3. At the bridge, wait for each other.

> We waited twenty minutes for Felix, and he had been waiting for us on the other side.

**At the end**
Count your people, count your umbrellas, and say thank you to whoever has carried the snacks. You can read all of it again at https://example.org/walks/how_we_did_it?part=2&from=chat.`

/** One message of each kind and in each state, with whatever other people's apps may write. */
const createPieces = (now: number): Omit<Line, 'time'>[] => [
  { senderId: 'bruno', markdown: 'Here goes everything that fits nowhere else!' },

  // Texts.
  { senderId: 'ada', markdown: LONG_TEXT },
  {
    senderId: 'greta',
    markdown:
      'Some **bold**, some *quiet*, some ~~wrong~~ words, `a code` and a link: [our photos](https://example.org/photos)\n```\nfour steps left\ntwo steps right\n```',
  },
  {
    senderId: 'bruno',
    content: '@ada and @yara, did you see what they wrote in #Meetups?',
    metadata: {
      markdown: '<@!ada> and <@!yara>, did you see what they wrote in <#riverside-raiders-raids>?',
      mentions: [
        { id: 'ada', username: 'ada', displayName: 'Ada Fernsby' },
        { id: 'yara', username: 'yara', displayName: 'يارا حداد' },
      ],
      hashtags: [
        {
          id: 'riverside-raiders-raids',
          name: 'Raids',
          channelId: 'riverside-raiders-raids',
          clubId: 'riverside-raiders',
        },
      ],
    },
  },
  {
    senderId: 'greta',
    content: '@everyone The photos are there!',
    metadata: { markdown: '<@!@everyone> The photos are there!', mentions: [EVERYONE_MENTION] },
  },
  { senderId: 'yara', markdown: 'رأيتها! من سيأتي يوم السبت؟ I can bring the map.' },
  { senderId: 'yara', markdown: '👨‍👩‍👧‍👦👩🏽‍🚀🏳️‍🌈' },
  { senderId: 'greta', markdown: '今度の土曜日は湖で会いましょう!🦆' },
  {
    senderId: 'ada',
    markdown: 'Nowordsatallandnoblankseither'.repeat(6),
    reactions: {
      ':joy:': ['bruno', 'greta', 'yara'],
      ':+1:': ['ada'],
      ':heart:': ['yara', 'ada'],
      ':eyes:': ['dev-nair'],
      ':tada:': ['greta'],
      ':rocket:': ['bruno'],
    },
  },

  // Pictures.
  {
    senderId: 'greta',
    markdown: '',
    attachments: ['lake', 'heron', 'boats in the harbour'].map((name) => createPhoto(name, 'odds-and-ends')),
  },
  {
    senderId: 'bruno',
    markdown: 'This one has no size, and the other one is gone.',
    attachments: [
      { type: 'image/png', url: createPhoto('bridge', 'no-size').url },
      { type: 'image/jpeg', url: '/images/gone', metadata: { width: 400, height: 300 } },
    ],
  },
  {
    senderId: 'greta',
    messageType: 'sticker',
    metadata: { stickerName: 'Proud', stickerUrl: '/images/creatures/Proud' },
  },

  // Things that are shared.
  ...createMapShares(now),
  { senderId: 'bruno', messageType: 'reminder', metadata: { activityReminderId: 'harbour-walk' } },
  { senderId: 'greta', messageType: 'reminder', metadata: { activityReminderId: 'deleted-long-ago' } },
  { senderId: 'bruno', ...invite('night-owls', 'Night Owls', 'private') },
  { senderId: 'greta', ...invite('lantern-society', 'Lantern Society', 'public') },
  { senderId: 'yara', ...invite('hush', 'Hush', 'private') },
  ...[
    { senderId: 'greta', locationShareSessionId: 'on-the-way' },
    { senderId: 'ada', locationShareSessionId: 'with-the-umbrellas' },
    { senderId: 'bruno', locationShareSessionId: 'at-home-again' },
    { senderId: 'yara', locationShareSessionId: 'long-forgotten' },
  ].map(({ senderId, ...metadata }) => ({ senderId, messageType: 'dm-location-share', metadata })),
  { senderId: 'bruno', messageType: 'location-share', metadata: { locationShareSessionId: 'at-the-mill' } },

  // About raids and Obrinth.
  {
    senderId: 'bruno',
    messageType: 'mrl-raid-lobby-chat-welcome',
    metadata: { ...raidHost, mrlRaidLobbyChatJoinerTrainerNames: ['AdaLovesEggs', 'GretaGreat'] },
  },
  {
    senderId: 'bruno',
    messageType: 'mrl-raid-invite-received',
    metadata: { ...raidHost, mrlRaidLobbyRecipientId: 'ada' },
  },
  { senderId: 'ada', messageType: 'canned', metadata: { cannedTextKey: 'ready' } },
  { senderId: 'bruno', messageType: 'mrl-raid-completed' },
  ...createHatchRequests().flatMap((request) =>
    request.status === 'PENDING' ? writeRequest(request) : [writeRequest(request), writeAnswer(request)],
  ),

  // What moderation has decided, and people whose messages are hidden for other reasons.
  { senderId: 'greta', markdown: 'Nobody has judged this yet.', moderationStatus: '' },
  { senderId: 'greta', markdown: 'Somebody is having a look at this.', moderationStatus: 'pending_review' },
  { senderId: 'bruno', markdown: 'Cheap coins, write to me!', moderationStatus: 'flagged' },
  { senderId: 'bruno', markdown: 'Nobody ever sees this.', isHiddenByServer: true },
  { senderId: 'dev-nair', markdown: 'Ada has blocked me, so she has to ask for this.' },
  { senderId: 'felix-schmidt', markdown: 'And I have blocked Ada.' },
  {
    senderId: 'somebody-who-left',
    senderName: 'Old Tom',
    markdown: 'It was a good time with all of you. Take care!',
  },

  // What other people's apps may write.
  { senderId: 'yara', messageType: 'hologram', metadata: { depth: 3 } },
  {
    senderId: 'bruno',
    content: 'My app writes strange things.',
    metadata: { markdown: 7, mentions: 'ada', hashtags: [null, { id: 5 }], noteKey: 'MESSAGE_REMOVED' },
  },
  { senderId: 'greta', messageType: 'sticker', metadata: { stickerName: null, stickerUrl: [] } },
  { senderId: 'yara', markdown: '**An old app** has written this.', version: '1.0' },

  { senderId: 'ada', markdown: 'We meet at the lake on Saturday.', hasBeenEdited: true, pinnedById: 'greta' },
]

export function createOddsAndEnds(channelId: string, now: number): StoredMessage[] {
  const start = now - 5 * HOUR_MS
  const lines = createPieces(now).map(
    (piece, index): Line => ({ ...piece, time: start + 3 * index * MINUTE_MS }),
  )
  const last = lines.at(-1)!.time
  const pinnedMessageId = messageIdFromTime(last)
  return createMessages(channelId, [
    ...lines,
    {
      senderId: 'greta',
      time: last + MINUTE_MS,
      messageType: 'user-action',
      metadata: { userActionData: { pinnedMessageId } },
    },
    {
      senderId: 'yara',
      time: last + 2 * MINUTE_MS,
      sentAt: last + 2 * HOUR_MS,
      markdown: 'My clock is two hours ahead. Am I late, or early?',
    },
  ])
}
