/*
 * Checks hero strength, star rises, skins and full reloads against the real game tables and the
 * shared DATA store. Since the tests write heroes, skins and items into that store, startAnew runs
 * before each one.
 */
import { beforeEach, expect, test } from 'vitest'
import { pushed, startAnew } from '#/tests/pushed'
import { some } from '#/tests/some'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { HeroData } from './HeroData'

beforeEach(startAnew)

test('level and stars make a hero strong', () => {
  const row = TABLE.getTableDataById('hero', 103)!
  const strength = ({ War, Def, Command }: HeroData) => [War, Def, Command]
  expect(new HeroData({ id: 103 })).toMatchObject({ Level: 1, Star: 0, StarExpMax: 0, MaxLevel: 20 })
  expect(strength(new HeroData({ id: 103 }))).toEqual([row.war, row.def, row.command])

  // Five steps of the first star and one of the second.
  const risen = new HeroData({ id: 103, level: 10, star: 2, starExp: 1 })
  // Level 10 adds nine growths, as level 1 adds none. The six steps together give 60 war, 60
  // defence and 6 command.
  expect(strength(risen)).toEqual([
    row.war + 9 * row.warAdd + 60,
    row.def + 9 * row.defAdd + 60,
    row.command + 6,
  ])
  // The cap is 20 * (2 + 1) = 60.
  expect(risen).toMatchObject({ StarExpMax: 5, MaxLevel: 60 })
  // A starExp beyond the star's five steps counts just those five, so ten steps give 100 war.
  expect(new HeroData({ id: 103, star: 2, starExp: 99 }).War).toBe(row.war + 100)
})

test('a hero rises as soon as the bag holds the shards', () => {
  const toWin = new HeroData(TABLE.getTableDataById('hero', 103)!)
  expect([toWin.NeedPatchCnt, toWin.CanStarRise]).toEqual([30, false])
  DATA.UserData.UpdateItem({ itemId: toWin.PatchId, amount: 30 })
  // The same object is asked again, so CanStarRise must follow the bag after construction. Star 5
  // is the last.
  expect([toWin.CanStarRise, new HeroData({ id: 103, star: 5 }).CanStarRise]).toEqual([true, false])
})

test('a skin changes the pictures, where the platform shows it', () => {
  const hero = new HeroData({ id: 101 })
  const plain = [hero.Icon, hero.Bust]
  hero.UpdateSkin(1010)
  expect([hero.Icon, hero.Bust]).not.toContain(plain[0])
  hero.UpdateSkin(0)
  expect([hero.Icon, hero.Bust]).toEqual(plain)
  expect(new HeroData({ id: 9 })).toMatchObject({ Name: '', Type: 1, Power: 0, Icon: '' })
})

test('all heroes are loaded anew; skins of heroes that are gone go too', () => {
  DATA.UserData.UpdateHeros(some({ hero: { id: 109 } }))
  DATA.UserData.addHeroSkin({ heroId: 109, skinId: 1090, endTime: 0 })
  // The null entry must be skipped without losing hero 102 behind it.
  pushed('HERO_GET_DATA', {
    list: [{ id: 101 }, null, { id: 102 }],
    heroSkins: [{ heroId: 101, skinId: 1010 }],
  })
  expect([[...DATA.UserData.Heros.keys()], [...DATA.UserData.HerosSkin.keys()]]).toEqual([[101, 102], [1010]])
})
