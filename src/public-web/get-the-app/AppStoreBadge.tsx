import { StoreBadge } from './StoreBadge'

export const AppStoreBadge = () => (
  <StoreBadge words="DOWNLOAD_ON_THE_STORE" store="App Store">
    <path d="M349 137c-40 0-57 19-85 19-29 0-51-19-86-19-34 0-71 21-94 56-32 50-27 145 26 225 19 29 44 61 77 62 29 0 38-19 77-19 40 0 48 19 76 19 33 0 60-36 79-65 13-21 18-31 29-54-77-29-89-137-13-179-23-29-56-45-86-45Z" />
    <path d="M340 32c-24 2-52 17-68 37-15 18-27 45-23 71h2c26 0 52-15 67-35 15-19 26-45 22-73Z" />
  </StoreBadge>
)
