import locale from 'dayjs/locale/cs'

// The library's month names are for use on their own. The app only writes them after a day.
locale.months = 'ledna_února_března_dubna_května_června_července_srpna_září_října_listopadu_prosince'.split(
  '_',
)
