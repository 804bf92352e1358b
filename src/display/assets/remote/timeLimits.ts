/** Seconds that a file may take. */
export const LARGE_TEXTURE_LOAD_TIME = 30
export const SMALL_TEXTURE_LOAD_TIME = 20
