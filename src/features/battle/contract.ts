declare module '@/framework/service' {
  interface Services {
    battleView: {
      /** A battle covers the map. */
      readonly active: boolean
    }
  }
}

export {}
