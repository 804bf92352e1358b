declare module '@/framework/service' {
  interface Services {
    activity: {
      connect(): void
      activityStateUpdate(state: Record<string, any>): void
      UpdateActivityData(activity: Record<string, any>): void
    }
  }
}

export {}
