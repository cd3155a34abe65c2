import { UIText } from '../text/UIText'

/** The name of a part of a page. */
export const SectionTitle = ({ children }: { children: string }) => (
  <h2>
    <UIText variant="h2" weight="bold" color="dark">
      {children}
    </UIText>
  </h2>
)
