declare module '@/framework/service' {
  interface Services {
    heroes: {
      /** A free recruitment waits. */
      isHaveFreeTimes(): boolean
      getHeroSkillBaseInfo(heroId: number): { name: string; desc: string; icon: string } | undefined
    }
  }
}

export {}
