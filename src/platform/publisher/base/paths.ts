/**
 * Paths that the SDK's settings append to the configured hosts.
 */
export const LOG_PATHS = { clicks: '/api/bilog5/text', errors: '/api/bilog5/text/error' }
export const IP_LOCATION_PATH = '/api/iploc5/search/city'
