import locale from 'dayjs/locale/cs'

// The library's own stand alone. The app writes them only behind a day.
locale.months = 'ledna_února_března_dubna_května_června_července_srpna_září_října_listopadu_prosince'.split(
  '_',
)
