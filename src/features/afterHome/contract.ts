declare module '@/framework/service' {
  interface Services {
    /** What the player gets to see, and the client asks for, once in a run when he is home. */
    afterHome: {
      PopupWelcomeUI(): void
      DelayPullMessage(): void
      /** Leads to a friend's island; for any other player it shows a tip. */
      VisitPlayer(uid: string): void
    }
  }
}

export {}
