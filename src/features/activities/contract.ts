declare module '@/framework/service' {
  interface Services {
    activity: {
      connect(): void
      /** Opens the hub on the exchange activity that is running. */
      openExchangeActivity(): void
      activityStateUpdate(state: Record<string, any>): void
      UpdateActivityData(activity: Record<string, any>): void
    }
  }
}

export {}
