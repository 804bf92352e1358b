/** What the platform asks of the layers above it. Any of it may be missing. */
declare module '@/framework/service' {
  interface Services {
    hotUpdate: { doHotUpdate(): void }
    /** Remembers what the player has shared. */
    shareManager: { GameBack(): void }
  }
}

export {}
