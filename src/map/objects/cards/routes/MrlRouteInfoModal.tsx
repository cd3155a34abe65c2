import { graphql } from 'react-relay'
import type { MrlRouteInfoModal_mrlRoute$key } from '@/__generated__/MrlRouteInfoModal_mrlRoute.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { joinList } from '@/core/i18n/joinTexts'
import { useTranslation } from '@/core/i18n/useTranslation'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { TestIds } from '@/ui/test-ids'
import { UISpacer } from '@/ui/text/UISpacer'
import { UIText } from '@/ui/text/UIText'
import { RouteTextDialog } from './RouteTextDialog'

interface Props extends DialogControls {
  mrlRoute: MrlRouteInfoModal_mrlRoute$key
}

/** A route's description and its tags. */
export function MrlRouteInfoModal({ mrlRoute, ...controls }: Props) {
  const { t } = useTranslation()
  const { name, description, tagList } = useFragmentData(
    graphql`
      fragment MrlRouteInfoModal_mrlRoute on MRLRoute {
        name
        description
        tagList
      }
    `,
    mrlRoute,
  )
  return (
    <RouteTextDialog
      {...controls}
      closeButtonTestId={TestIds.RouteModalCloseBtnId}
      title={
        <div data-test-id={TestIds.RouteModalNameId}>
          <DialogTitle variant="h2">{name}</DialogTitle>
        </div>
      }
    >
      <div data-test-id={TestIds.RouteModalDescriptionId}>
        <UIText color="dark">{description}</UIText>
      </div>
      {tagList.length > 0 && (
        <>
          <UISpacer h={20} />
          <hr />
          <UISpacer h={20} />
          <UIText variant="h5" weight="bold" color="medium" textTransform="uppercase">
            {t('TAGS')}
          </UIText>
          <UISpacer h={4} />
          <div data-test-id={TestIds.RouteModalTagsId}>
            <UIText color="dark">{joinList(tagList)}</UIText>
          </div>
        </>
      )}
    </RouteTextDialog>
  )
}
