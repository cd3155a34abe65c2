/** Privacy and help, under the dialogs on the way in. */
export const LoginFooterLinks = () => null
