/** What the operator of this edition has agreed with the platform. */
export const miniSettings = {
  /** The product's payment offer at the platform. */
  offerId: String(import.meta.env.VITE_MINI_OFFER_ID ?? ''),
  /** The host of the web portal, without a path. */
  portalHost: String(import.meta.env.VITE_PORTAL_HOST ?? ''),
}
