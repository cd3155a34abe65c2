// The hooks that read data, for `react-relay/hooks`. They stand apart, since the first screen does without them.
export { default as useFragment } from 'react-relay/lib/relay-hooks/useFragment.js'
export { default as useLazyLoadQuery } from 'react-relay/lib/relay-hooks/useLazyLoadQuery.js'
