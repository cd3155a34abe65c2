/**
 * The order in which handlers are offered a back press, the highest number first. The app's history has 0. A layer
 * inside another one, joined to it with "|", has one more than that one.
 */
export const HARDWARE_BACK_PRIORITIES = {
  dialogs: 100,
  helpshiftDialog: 9_999_999,
  appRoot: {
    userProfile: 200,
    'userProfile|nav': 201,
    reportDialog: 300,
    'reportDialog|nav': 301,
    'reportDialog|nav|confirmation': 302,
    pages: {
      user: { root: 10, 'root|nav': 11 },
      notifications: { root: 10 },
      clubs: {
        root: 10,
        createClubPane: 101,
        inviteToClubPaneAfterCreate: 101,
        'createClubPane|nav': 102,
        'createClubPane|nav|location-picker-nav': 103,
        'headerPane|nav': 101,
        'headerPane|nav|settings-nav': 102,
        'headerPane|nav|settings-nav|location-picker-nav': 103,
        'headerPane|nav|club-member-action-dialog': 102,
        'headerPane|nav|text-channel-notif-nav': 102,
        'editEvent|nav': 101,
        'editEvent|nav|location-picker-nav': 102,
      },
      messages: {
        channelList: { root: 10 },
        channel: { 'root|settings': 101, 'root|panes': 101 },
      },
      activityCenter: { root: 10 },
    },
  },
} as const
