declare module '@/framework/service' {
  interface Services {
    hotUpdate: { doHotUpdate(): void }
  }
}

export {}
