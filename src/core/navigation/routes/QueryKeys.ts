/** The query keys of the app's addresses, by the pages that read them. */
export const QueryKeys = {
  root: {
    interopType: 'interopType',
    embeddedClientInfo: 'embeddedClientInfo',
    sessionToken: 'token',
    state: 'state',
    loginProvider: 'loginProvider',
    signInId: 'signInId',
    isSuspended: 'isSuspended',
    isPermanentBan: 'isPermanentBan',
    statementOfReason: 'reasons',
    showClosedBeta: 'showClosedBetaMessage',
    embeddedMrlIntent: 'mrlIntent',
    theme: 'theme',
    action: 'action',
    actionData: 'actionData',
    hasAppealed: 'hasAppealed',
    errorCode: 'errorCode',
    gameClient: 'gameClient',
    entryPoint: 'entryPoint',
    utmSource: 'utm_source',
    utmMedium: 'utm_medium',
    utmCampaign: 'utm_campaign',
    utmContent: 'utm_content',
  },
  messages: {
    /** The message at which a conversation opens. */
    channel: { messageId: 'messageId' },
  },
  map: {
    mapObjId: 'mapObjId',
    zoomLevel: 'z',
    lat: 'lat',
    lng: 'lng',
  },
  clubs: {
    clubId: 'clubId',
    hasInvite: 'hasInvite',
    feed: {
      eventId: 'eventId',
      showCheckIn: 'showCheckIn',
      showMeetupDetails: 'showMeetupDetails',
    },
    textChannel: { messageId: 'messageId' },
  },
  experience: {
    mediaShare: { shareFilePath: 'shareFilePath' },
  },
  external: {
    integrations: {
      discord: { codePath: 'code' },
    },
  },
  /** The keys of game sites, not of the app's own pages. */
  gamesite: {
    mrl: {
      filter: 'filter',
      origin: 'origin',
      morletForm: 'morlet_form',
      dayOrNight: 'day_night',
      morletId: 'morlet_id',
      config: 'config',
      proxySignatureToken: '_gmpst',
      proxySignatureExpires: '_gmpse',
      loadId: '_gmpli',
      pageStartedAt: '_gmppst',
      redirectedAt: '_gmprat',
    },
  },
} as const
