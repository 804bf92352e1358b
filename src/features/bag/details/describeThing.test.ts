/*
 * Checks describeThing end to end, from small fake tables to the finished name, text and quality.
 * Each test writes the rows it needs through smallTable, and the text service is replaced by one
 * that hands ids back, so the expected strings are the ids themselves.
 */
import { beforeEach, expect, test } from 'vitest'
import { smallTable } from '#/tests/smallTable'
import { GameDefine } from '@/core/const'
import { purgeServices, replaceService } from '@/framework/service'
import { describeThing } from './describeThing'

const { ItemType, ResourceType } = GameDefine
const { Army, Item, Oila, Wood } = ResourceType

beforeEach(() => {
  purgeServices()
  replaceService('local', {
    // Ids come back unchanged, so 'adds {0}' keeps its placeholder for describeThing to fill;
    // 'name_001' is the exception, as it shows the level that a unit passes in.
    getText: (id: string, level: number) => (id === 'name_001' ? `Lv.${level}` : id),
  } as any)
})

const item = (more: object) =>
  smallTable('item', { id: 1, name: 'thing', desc: 'adds {0}', quality: 4, level: 2, para1: 7, ...more })

// At level 2 the second step of '10|20|30' is added: 250 + 20 = 270, told as 2.7 when value_type
// is 10000. Level 4 has no step, so 250 stays 2.5. With value_type 1 the sum 5 + 10 is told as it
// is.
test.each([
  [10_000, 2, 250, 'adds 2.7'],
  [10_000, 4, 250, 'adds 2.5'],
  [1, 1, 5, 'adds 15'],
])('a skill book tells what it adds (%i, level %i)', (value_type, level, para, desc) => {
  item({ type: ItemType.HERO_SKILL, level })
  smallTable('hero_skill', { id: 7, effect: 'e', para: String(para), para_equip_skill: '10|20|30' })
  smallTable('effect_buff', { id: 'e', value_type })
  expect(describeThing(1, Item)).toMatchObject({ name: 'thing', desc, quality: 1 })
})

// The share is told in hundredths and rounded up: 1 of 3 is 33.3 and becomes 34. 700 of 10000 must
// stay 7, although 0.07 * 100 comes out slightly above 7 in floating point.
test.each([
  [500, 10_000, 'adds 5'],
  [700, 10_000, 'adds 7'],
  [1, 3, 'adds 34'],
])('a part adds %i of %i', (para, value_type, desc) => {
  item({ type: ItemType.PowerItem })
  smallTable('enhance', { id: 1, buff_land: 'e', para })
  smallTable('effect_buff', { id: 'e', value_type })
  expect(describeThing(1, Item)).toMatchObject({ desc, quality: 4 })
})

test('units tell their level, resources their use, and what nobody knows nothing', () => {
  smallTable('army', { id: 12, name: 'tank', level: 12, quality: 3 })
  const tell = (id: number, kind: number) => {
    const { name, desc, draw } = describeThing(id, kind)
    return [name, desc, draw !== undefined]
  }
  // The name appears twice because a unit's description is its own name with the level behind it.
  expect(tell(12, Army)).toEqual(['tank', 'tank (Lv.12)', true])
  expect(tell(Oila, Oila)).toEqual(['100019', '100066', true])
  // Wood has no entry in RESOURCES and unit 99 has no row; both end in the same empty description
  // without a draw function.
  expect([tell(Wood, Wood), tell(99, Army)]).toEqual([
    ['', '', false],
    ['', '', false],
  ])
})
