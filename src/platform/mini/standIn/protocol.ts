// What the stand-in platform and the local server agree on. No money moves, and nothing here is a secret.

/** Where the platform books the coins that an account has bought: a form with `account`, `coins` and `id`. */
export const TOP_UP_PATH = '/standInMini/topUp'

/** The path below which the publisher's login and payment lie. */
export const PUBLISHER_PATH = '/publisher/'
export const SHARE_MANAGER_PATH = '/publisher/shareManager/'

/** What the local publisher expects around the text of a signature. */
export const LOCAL_SIGNING = { prefix: 'stand-in-publisher-v1', suffix: 'local-server-only' }
