import { type PropsWithChildren, useMemo, useRef } from 'react'
import { useAppPermissions } from '@/core/device/AppPermissionContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { useDialog } from '@/ui/dialogs/useDialog'
import { useToast } from '@/ui/toasts/ToastContext'
import { WebArContext } from './WebArContext'

const WebARScene = lazyPart(() => import('./WebARScene'))

/** Other pages get no camera, and a script in the address would run with the app's own rights. */
const isWebPage = (url: string): boolean => /^https:\/\//i.test(url)

/** Browsers list cameras even before anybody has allowed their use. Those that don't get the benefit of the doubt. */
async function hasCamera(): Promise<boolean> {
  const devices = await navigator.mediaDevices?.enumerateDevices().catch(() => undefined)
  return !devices || devices.some(({ kind }) => kind === 'videoinput')
}

/** Shows scenes over the map, to those who let the app use their camera. */
export function WebArProvider({ children }: PropsWithChildren) {
  const { t } = useTranslation()
  const { showErrorToast } = useToast()
  const { getPermissionState, requestPermission } = useAppPermissions()
  const { open, dialog } = useDialog((url: string, controls) => <WebARScene src={url} {...controls} />)
  /** Ignores taps while the phone asks for the permission: the camera seems to be refused until then. */
  const isAsking = useRef(false)

  const webAr = useMemo(() => {
    const maySeeThroughCamera = async () => {
      if (!(await hasCamera())) {
        showErrorToast(t('CAMERA_NOT_FOUND_EXPLANATION'), true)
        return false
      }
      const state = await getPermissionState('camera')
      const answer = state === 'prompt' ? await requestPermission('camera') : state
      if (answer === 'granted') return true
      showErrorToast(t('PLEASE_ENABLE_CAMERA_PERMISSIONS_TO_VIEW_AR_EXPERIENCE'), true)
      return false
    }
    return {
      async handleViewWebArScene(url: string) {
        if (!isWebPage(url)) return showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'), true)
        if (isAsking.current) return
        isAsking.current = true
        const maySee = await maySeeThroughCamera().finally(() => {
          isAsking.current = false
        })
        if (maySee) open(url)
      },
    }
  }, [t, showErrorToast, getPermissionState, requestPermission, open])

  return (
    <WebArContext value={webAr}>
      {children}
      {dialog}
    </WebArContext>
  )
}
