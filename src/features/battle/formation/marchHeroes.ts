import { MvcMsgs } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { setting } from '@/core/table'
import { DATA } from '@/data'
import { BattleType } from '@/data/battle'
import { service } from '@/framework/service'
import { NBattleModel } from './NBattleModel'

export const isDefence = (): boolean => DATA.CurBattleData?.Type === BattleType.Protect_Select_solider

export const heroesMayFight = (): boolean => setting(SETTING.heroesLevel) <= DATA.UserData.Level

/** The heroes with whom the formation screen opens. */
export function firstHeroes(): number[] {
  if (!heroesMayFight()) return []
  return isDefence() ? service('heroes').getProtectHeroListId() : service('heroes').getSaveMarchHero()
}

/** Puts a hero into a hero slot; one who sits in the other swaps. False when that would leave a gap. */
export function chooseHero(slot: number, heroId: number): boolean {
  const heroes = [...NBattleModel.instance.attackerHeros]
  const [before, replaced] = [heroes.indexOf(heroId), heroes[slot]]
  if (before >= 0 && replaced === undefined) return false
  if (before >= 0) heroes[before] = replaced!
  heroes[Math.min(slot, heroes.length)] = heroId
  changeHeroes(heroes, true)
  return true
}

export function takeHeroOut(slot: number): void {
  changeHeroes(NBattleModel.instance.attackerHeros.toSpliced(slot, 1), !isDefence())
}

/** Takes out the heroes who have set out meanwhile. The player's choice stays for when they are back. */
export function followHeroes(): void {
  const before = NBattleModel.instance.attackerHeros
  const free = service('heroes').getHaveHeroCanMarchList()
  const left = before.filter(id => free.some(({ Id }) => Id === id))
  if (!isDefence() && left.length < before.length) seat(left, true)
}

function changeHeroes(heroes: number[], emptiesSlots: boolean) {
  if (!isDefence()) service('heroes').saveMarchHeroToLocal(heroes)
  seat(heroes, emptiesSlots)
}

/** Heroes decide how many units a slot takes, so the placed units go back to their piles. */
function seat(heroes: number[], emptiesSlots: boolean) {
  const model = NBattleModel.instance
  model.attackerHeros = heroes
  if (emptiesSlots) model.takeAllBack()
  MvcMsgs.send(MvcMsgs.Names.MVC_HERO_MARCH_SELECT)
}
