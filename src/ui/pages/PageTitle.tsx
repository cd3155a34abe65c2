import { UIText } from '../text/UIText'

/** The name of a page, which looks the same on all of them. */
export const PageTitle = ({ children }: { children: string | undefined }) => (
  <UIText variant="h3" weight="bold" color="dark" textOverflow="ellipsis">
    {children}
  </UIText>
)
