import { StoreBadge } from './StoreBadge'

export const GooglePlayBadge = () => (
  <StoreBadge words="GET_IT_ON_STORE" store="Google Play">
    <path fill="#00c3ff" d="M62 36c-7 4-12 12-12 22v396c0 10 5 18 12 22l218-220Z" />
    <path fill="#00e676" d="M280 256 62 36c8-5 18-5 28 1l262 147Z" />
    <path fill="#ff3a44" d="M280 256 62 476c8 5 18 5 28-1l262-147Z" />
    <path fill="#ffce00" d="m352 184 92 51c17 10 17 33 0 42l-92 51-72-72Z" />
  </StoreBadge>
)
