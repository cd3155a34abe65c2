/// <reference types="vite/client" />

interface ImportMetaEnv {
  readonly [setting: `QUILLMAR_${string}` | `MRL_${string}`]: string | undefined
}
