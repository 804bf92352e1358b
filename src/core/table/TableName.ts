/** Names of some tables; the others are named by their texts. */
export const TableName = {
  EXP: 'exp',
  BUILDING: 'building',
  ARMY: 'army',
  HEROSKILL: 'hero_skill',
  HEROSKIN: 'hero_skin',
  ITEM: 'item',
  PROBABILITY: 'probability',
  HERO: 'hero',
} as const
