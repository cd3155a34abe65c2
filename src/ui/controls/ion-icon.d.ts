/** The package has this control, but leaves out its types. */
declare module '@ionic/core/components/ion-icon.js' {
  export const defineCustomElement: () => void
}
