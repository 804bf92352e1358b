/*
 * Builds the item table, whose rows are what reward columns such as `item` name by id. Goods that
 * come in several sizes are spun out of one line each by `sizes`, single goods and boxes are
 * written out one by one, and the features hand over finished rows of their own, which are only
 * joined on at the end. A box holds no contents itself: it carries the id of a reward row, and
 * that row lists the items. An item that a reward names must therefore have its row here.
 */
import { equipmentItems } from '../army/enhance'
import { heroItems } from '../heroes/hero'
import { skillItems } from '../heroes/hero_skill'
import { heroSkinItems } from '../heroes/hero_skin'
import { headFrameItems } from '../looks/dress_headframe'
import { nameplateItems } from '../looks/dress_nameplate'
import { marchSkinItems } from '../looks/march_skin'
import { skinItems } from '../looks/skin'
import { researchItems } from '../science/science'
import { offerItems } from '../shop/exchange'
import { ENERGY, PACKS, SPEEDUPS } from '../shop/prices'
import { range, table } from '../Table'
import { throneItems } from '../throne/throne_gift'
import { BOX } from './boxes'
import { festivalFragment, ITEM, puzzlePiece, SIZES } from './ids'
import { ITEM_COLUMNS, type Item, KIND, newItem } from './newItem'

/**
 * This and the next are values of `bag_use`. Packs and boxes get this one by default; a pack that
 * passes its own `bag_use`, such as the 0 of training speedups, replaces it.
 */
const AMOUNT = 1
const ONE = 2

/** The sizes of one thing: small, medium, large. `caption` is a text id that ends in the size. */
const sizes = (
  first: number,
  type: number,
  icon: string,
  amounts: number[],
  caption: string,
  more: Item = {},
) =>
  amounts.map((amount, i) =>
    newItem(first + i, type, icon, i + 2, {
      name: `item_name${first}`,
      desc: `item_desc${first}`,
      icon_text: `${caption}_${amount}`,
      bag_use: AMOUNT,
      para1: String(amount),
      group: first,
      level: i + 1,
      ...more,
    }),
  )

/** The resource that a pack holds, as the client's kinds count. */
const holds = (resource: number): Item => ({ para2: String(resource) })

/**
 * Each list of amounts becomes consecutive ids with rising quality and level. Gold turns [10, 50,
 * 100] into 160001 to 160003, of quality 2 to 4, with the captions size_10, size_50 and size_100.
 * Rewards name the second size as `SIZES.gold + 1` and so on, so an amount put in front would
 * change what they give; add new ones at the end. Oil, metal and coal start ten ids apart, as do
 * the two speedups, so a list there has room for ten sizes. Each new amount also needs the text of
 * its caption.
 */
const packs: Item[] = [
  ...sizes(SIZES.trainingSpeedup, KIND.trainingSpeedup, 'speedup_train', SPEEDUPS, 'size_time', {
    bag_use: 0,
  }),
  ...sizes(SIZES.healingSpeedup, KIND.healingSpeedup, 'speedup_heal', SPEEDUPS, 'size_time'),
  ...sizes(SIZES.energy, KIND.energy, 'energy', ENERGY, 'size'),
  ...sizes(SIZES.coins, KIND.coins, 'coins', PACKS, 'size'),
  ...sizes(SIZES.gold, KIND.gold, 'gold', [10, 50, 100], 'size'),
  ...sizes(SIZES.oil, KIND.resource, 'barrel', PACKS, 'size', holds(5)),
  ...sizes(SIZES.metal, KIND.resource, 'steel', PACKS, 'size', holds(6)),
  ...sizes(SIZES.coal, KIND.resource, 'coal', PACKS, 'size', holds(8)),
  ...sizes(SIZES.soil, KIND.soil, 'ore', PACKS, 'size', holds(7)),
  ...sizes(SIZES.heroExperience, KIND.heroExperience, 'book_hero', [100, 500, 2000, 10000], 'size', {
    bag_use: 0,
  }),
]

/** A box holds one row of rewards. */
const box = (id: number, type: number, icon: string, quality: number, reward: number) =>
  newItem(id, type, icon, quality, { bag_use: AMOUNT, para1: String(reward) })

/**
 * The parameters are text, so numbers are converted: the shield's eight hours become '28800'
 * seconds, and the house kit names building 1703, a house of level 3. For a box, para1 is the
 * reward row: the treasure box carries '8001'. The alliance gifts have ids 2000001 to 2000003 and
 * lead to the rewards 8011 to 8013. They share their number range with equipment, whose ids add
 * 1000 for each slot, so slot 3 starts only at 2003001. The four ores run from 750011 to 750014,
 * with quality 2 to 5.
 */
const singles: Item[] = [
  newItem(ITEM.cityMove, KIND.cityMove, 'compass', 3, { bag_use: ONE }),
  newItem(ITEM.allianceMove, KIND.plain, 'flag', 3),
  newItem(ITEM.peaceShield, KIND.peaceShield, 'umbrella', 4, { bag_use: ONE, para1: String(8 * 3600) }),
  newItem(ITEM.marchSpeedup, KIND.marchSpeedup, 'bolt', 3, { para1: '50' }),
  newItem(ITEM.rose, KIND.plain, 'rose', 3),
  newItem(ITEM.wheelTicket, KIND.plain, 'ticket', 3),
  newItem(ITEM.helpLetter, KIND.helpLetter, 'letter', 3, { obtain_id: 13, bag_use: ONE }),
  newItem(ITEM.hospitalQueue, KIND.hospitalQueue, 'plaster', 3, { bag_use: ONE }),
  newItem(ITEM.warehouseSlot, KIND.plain, 'crate', 3),
  newItem(ITEM.skillChip, KIND.skillChip, 'chip', 4, { bag_use: ONE, para1: '1' }),
  newItem(ITEM.bossDonation, KIND.plain, 'horn', 3),
  newItem(ITEM.treeCoin, KIND.coins, 'lucky_coin', 2, { bag_use: AMOUNT }),
  newItem(ITEM.cardAmmunition, KIND.plain, 'darts', 3),
  newItem(ITEM.growRoadPoint, KIND.plain, 'medal', 3),
  newItem(ITEM.exchangeToken, KIND.exchangeToken, 'token', 3, { bag_use: ONE }),
  newItem(ITEM.crystalBought, KIND.crystalBought, 'crystal', 4, { bag_use: ONE }),
  newItem(ITEM.crystalReceived, KIND.crystalReceived, 'crystal_gift', 4, { bag_use: ONE }),
  newItem(ITEM.talentReroll, KIND.talentReroll, 'dice', 4),
  newItem(ITEM.monsterLure, KIND.monsterLure, 'bell', 3, { bag_use: ONE }),
  // Two levels above the merge limit.
  newItem(ITEM.lineChooser, KIND.lineChooser, 'order', 5, { bag_use: ONE, para2: '2' }),
  // Ten per cent for an hour.
  newItem(ITEM.powerTonic, KIND.buff, 'flask', 4, { bag_use: ONE, para1: '111102|1000', para2: '3600' }),
  newItem(ITEM.houseKit, KIND.building, 'blueprint', 4, { bag_use: ONE, para1: '1703' }),

  newItem(ITEM.recruit, KIND.recruitTicket, 'ticket_green', 2),
  newItem(ITEM.recruitAdvanced, KIND.recruitTicket, 'ticket_blue', 3),
  newItem(ITEM.recruitSuper, KIND.recruitTicket, 'ticket_gold', 5),
  newItem(ITEM.recruitSkill, KIND.specialTicket, 'ticket_skill', 4),
  newItem(ITEM.recruitElite, KIND.specialTicket, 'ticket_hero', 4),

  ...range(1, 4, n => newItem(ITEM.ore + n - 1, KIND.ore, `ore_${n}`, n + 1, { obtain_id: 2 })),
  ...range(1, 9, n =>
    newItem(puzzlePiece(n), KIND.plain, `puzzle_${n}`, 3, {
      desc: 'item_desc_puzzle',
    }),
  ),
  ...range(1, 4, n =>
    newItem(festivalFragment(n), KIND.plain, `festival_${n}`, 3, { desc: 'item_desc_festival' }),
  ),

  box(ITEM.treasureBox, KIND.treasureBox, 'chest_blue', 4, BOX.treasure),
  box(ITEM.royalBox, KIND.treasureBox, 'chest_royal', 5, BOX.royal),
  box(ITEM.enhancementBox, KIND.box, 'crate_parts', 3, BOX.parts),
  box(ITEM.scienceBox, KIND.box, 'chest_science', 3, BOX.research),
  box(ITEM.lotteryBox, KIND.lotteryBox, 'capsule', 4, BOX.lottery),
  box(ITEM.smallSkillBox, KIND.box, 'chest_skill_1', 3, BOX.smallSkill),
  box(ITEM.goodSkillBox, KIND.box, 'chest_skill_2', 5, BOX.goodSkill),
  // What an alliance gets when a member buys a pack.
  ...range(1, 3, n =>
    newItem(2000000 + n, KIND.box, `gift_alliance_${n}`, n + 2, {
      name: 'item_name_alliance_gift',
      desc: 'item_desc_alliance_gift',
      bag_use: AMOUNT,
      para1: String(BOX.alliance + n - 1),
    }),
  ),
]

/** Everything that can lie in the bag. What belongs to one feature stands with that feature's table. */
export default table('item', ITEM_COLUMNS, [
  ...singles,
  ...packs,
  ...researchItems,
  ...equipmentItems,
  ...heroItems,
  ...skillItems,
  ...heroSkinItems,
  ...skinItems,
  ...marchSkinItems,
  ...nameplateItems,
  ...headFrameItems,
  ...offerItems,
  ...throneItems,
])
