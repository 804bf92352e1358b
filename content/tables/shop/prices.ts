import { heroSkinItem, ITEM, researchItem, SIZES } from '../goods/ids'
import { GROUPS } from '../science/groups'

/** Sizes of the three speed-ups of a kind, in seconds. */
export const SPEEDUPS = [300, 3600, 28800]
/** Healing costs less than half as much as training: a larger item less than the small ones, and than the gold button beside it. */
const HEALING = [2, 20, 130]
/** Never more than a full bar. */
export const ENERGY = [10, 50, 100]

/** What three packs of coins, or of another resource, hold. */
export const PACKS = [500, 5000, 50000]
const MATERIALS = [SIZES.oil, SIZES.metal, SIZES.coal, SIZES.soil]

/**
 * What one of an item costs in gold, wherever it is sold: 1 gold is worth about a minute of waiting.
 * Shops, draws and offers take their prices from here.
 */
export const PRICE: Readonly<Record<number, number>> = {
  [ITEM.bossDonation]: 10,
  [ITEM.recruit]: 30,
  [ITEM.recruitAdvanced]: 150,
  [ITEM.recruitSuper]: 200,
  [ITEM.recruitSkill]: 100,
  [ITEM.recruitElite]: 180,
  [ITEM.peaceShield]: 100,
  [ITEM.cityMove]: 200,
  [ITEM.allianceMove]: 200,
  [ITEM.marchSpeedup]: 2,
  [ITEM.treasureBox]: 30,
  [ITEM.royalBox]: 220,
  [ITEM.rose]: 10,
  [ITEM.talentReroll]: 50,
  [ITEM.hospitalQueue]: 10,
  [ITEM.warehouseSlot]: 10,
  [ITEM.enhancementBox]: 10,
  [ITEM.wheelTicket]: 20,
  [ITEM.cardAmmunition]: 10,
  [heroSkinItem(1010)]: 500,
  [ITEM.skillChip]: 2,
  ...Object.fromEntries(GROUPS.map(({ group }) => [researchItem(group), 10])),
  ...Object.fromEntries(
    SPEEDUPS.flatMap((seconds, i) => [
      [SIZES.trainingSpeedup + i, seconds / 60],
      [SIZES.healingSpeedup + i, HEALING[i]!],
    ]),
  ),
  // A good mine gives as much in the time that the gold stands for.
  ...Object.fromEntries(MATERIALS.flatMap(first => PACKS.map((amount, i) => [first + i, amount / 100]))),
  ...Object.fromEntries(ENERGY.map((energy, i) => [SIZES.energy + i, energy * 0.8])),
  ...Object.fromEntries([100, 500, 2000, 10000].map((points, i) => [SIZES.heroExperience + i, points / 20])),
}
