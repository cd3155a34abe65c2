import { webStorage } from '@/core/storage/webStorage'

/**
 * The web site admits administrators only. A deployment can name a key and a value of the session storage that let
 * anybody in.
 */
export function isWebAccessUnlocked(): boolean {
  const { QUILLMAR_WEB_ACCESS_OVERRIDE_KEY: key, QUILLMAR_WEB_ACCESS_OVERRIDE_VALUE: value } = import.meta.env
  return Boolean(key && value) && webStorage('session').get(key!) === value
}
