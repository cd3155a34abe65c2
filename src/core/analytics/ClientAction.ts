export interface ClientAction {
  /** In PascalCase: "StartQuillmar". */
  actionType: string
  jsonPayload: object
}
