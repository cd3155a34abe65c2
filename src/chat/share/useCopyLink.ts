import { useTranslation } from '@/core/i18n/useTranslation'
import { copyText } from '@/ui/menus/copyText'
import { useToast } from '@/ui/toasts/ToastContext'

/** Returns a function that copies a link and shows whether that has worked. It rejects if a promised link doesn't come. */
export function useCopyLink() {
  const { t } = useTranslation()
  const { showErrorToast, showSuccessToast } = useToast()
  return async (link: string | Promise<string>): Promise<void> => {
    if (await copyText(link)) showSuccessToast(t('COPIED'))
    else showErrorToast(t('FAILED_TO_COPY_LINK'))
  }
}
