/** The build's switches. */
export const FWSEnv = {
  /** Log lines are written. */
  DEBUG: true,
  SIMULATOR: false,
  /** The console's extras work: raw values, colours, groups, tables, traces. */
  DEBUG_ADVANCED: false,
  /** Routed messages are logged. */
  DEBUG_MVC_TRACE: false,
  DEBUG_CONTEXT_TRACE: false,
  /** A task gives up its time limit when it completes. */
  DEBUG_REMOTE_LOADER_OVER_TIME_MODE: true,
  USE_NEW_PVP_BATTLE: true,
  /** The developer's panel changes it while the game runs. */
  USE_NEW_BATTLE_SYSTEM: true,
  /** Caches remote text files on the device, except in debug builds, where developers need the newest. */
  get HTTP_CACHE_ENABLED() {
    return !this.DEBUG
  },
}

// For the developer's console.
Object.assign(globalThis, { FWSEnv })
