import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { TabBarExit } from '@/core/navigation/tab-bar/TabBarExit'
import { TabBarExitContainer } from '@/core/navigation/tab-bar/TabBarExitContainer'

/** The place of the floating tab bar in a tab's page. The bar moves there while the page is in front. */
export const PageExitButton = () => (
  <TabBarExitContainer>
    <TabBarExit isActive={useQuillmarPage().isActivePage} />
  </TabBarExitContainer>
)
