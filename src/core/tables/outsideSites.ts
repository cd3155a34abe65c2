/**
 * The origins of the sites that the app links to, without a slash at the end. A deployment names its own in
 * build settings.
 */
export const OUTSIDE_SITES = {
  helpCenter: import.meta.env.QUILLMAR_SITE_HELP_CENTER || 'https://help.quillmar.example',
  legal: import.meta.env.QUILLMAR_SITE_LEGAL || 'https://legal.quillmar.example',
  product: import.meta.env.QUILLMAR_SITE_PRODUCT || 'https://www.quillmar.example',
  morletta: import.meta.env.QUILLMAR_SITE_MRL || 'https://morletta.example',
  morlettaStore: import.meta.env.QUILLMAR_SITE_MRL_STORE || 'https://store.morletta.example',
  franchise: import.meta.env.QUILLMAR_SITE_FRANCHISE || 'https://morlet.example',
  grimhollow: import.meta.env.QUILLMAR_SITE_GRH || 'https://grimhollow.example',
  community: import.meta.env.QUILLMAR_SITE_COMMUNITY || 'https://community.example',
  communityPt: import.meta.env.QUILLMAR_SITE_COMMUNITY_PT || 'https://comunidade.example',
  /** The site of the chat servers that groups can be connected to. */
  discord: import.meta.env.QUILLMAR_SITE_DISCORD || 'https://discord.example',
  /** Messaging apps through which people can share a link. */
  whatsApp: import.meta.env.QUILLMAR_SITE_WHATSAPP || 'https://whatsapp.example',
  line: import.meta.env.QUILLMAR_SITE_LINE || 'https://line.example',
  telegram: import.meta.env.QUILLMAR_SITE_TELEGRAM || 'https://telegram.example',
}
