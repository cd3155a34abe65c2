import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { TabBarExit } from '@/core/navigation/tab-bar/TabBarExit'
import { TabBarExitContainer } from '@/core/navigation/tab-bar/TabBarExitContainer'

/** Where a tab's page takes in the floating tab bar while the page is in front. */
export const PageExitButton = () => (
  <TabBarExitContainer>
    <TabBarExit isActive={useQuillmarPage().isActivePage} />
  </TabBarExitContainer>
)
