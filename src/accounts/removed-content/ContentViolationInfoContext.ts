import { createContext, useContext } from 'react'

export interface ContentViolationInfo {
  /** Shows why some of the person's content was removed. The type is a `ViolationObjectType`. */
  setContentViolationToView(contentId: string, contentType: string): void
  clearContentViolationToView(): void
}

export const ContentViolationInfoContext = createContext<ContentViolationInfo>({
  setContentViolationToView: () => {},
  clearContentViolationToView: () => {},
})

export const useContentViolationInfo = (): ContentViolationInfo => useContext(ContentViolationInfoContext)
