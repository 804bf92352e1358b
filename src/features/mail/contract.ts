declare module '@/framework/service' {
  interface Services {
    /** Hears of messages from the time when the game has loaded. */
    mail: { connect(): void }
    /** Marches are set up in the new battle report. */
    battleReports: { readonly enabled: boolean }
  }
}

export {}
