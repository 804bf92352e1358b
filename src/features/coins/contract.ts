declare module '@/framework/service' {
  interface Services {
    coinTree: { GetSharkMoneyTreeData(): void }
  }
}

export {}
