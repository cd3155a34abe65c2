import { webStorage } from '@/core/storage/webStorage'

/**
 * Only administrators may use the web site. A deployment can set a key and a value for the session storage that let
 * anybody in.
 */
export function isWebAccessUnlocked(): boolean {
  const { QUILLMAR_WEB_ACCESS_OVERRIDE_KEY: key, QUILLMAR_WEB_ACCESS_OVERRIDE_VALUE: value } = import.meta.env
  return Boolean(key && value) && webStorage('session').get(key!) === value
}
