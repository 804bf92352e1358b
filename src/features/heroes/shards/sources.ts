import type { HeroData } from '@/data/heroes'

/** The ways to a hero's shards, as the column "source" names them. */
export enum Source {
  Recruitment = '1',
  Gifts = '2',
  Super = '3',
}

export const sourcesOf = (hero: HeroData) => hero.Source.split(',') as Source[]
