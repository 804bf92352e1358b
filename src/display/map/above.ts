/** What maps need to know of the features above them. */
declare module '@/framework/service' {
  interface Services {
    battleView: {
      /** A battle covers the map. */
      readonly active: boolean
    }
    guide: {
      /** The tutorial is at the step that produces the first army: the map stands still. */
      checkGuideProductArmy(): boolean
    }
  }
}

export {}
