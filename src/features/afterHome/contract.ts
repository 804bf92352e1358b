declare module '@/framework/service' {
  interface Services {
    /** What the player gets to see, and the client asks for, once in a run when he is home. */
    afterHome: {
      PopupWelcomeUI(): void
      DelayPullMessage(): void
    }
  }
}

export {}
