/** How a castle skin or a march skin is got: the column `sale_btn`. */
export enum SaleBtnType {
  /** Comes with a gift. For a march skin it means that none is offered. */
  GiftGet = 0,
  PatchSynthesis = 1,
  ActivityGet = 2,
  GoldBuy = 3,
}

/** How a nameplate or a head frame is got: the column `get_type`. */
export enum HeadFrameNameplateType {
  CantGet = 0,
  /** At the player level in `get_param`, whatever the name says. */
  Level_70_Get = 1,
  VIPGet = 2,
  GiftShopBuy = 3,
  ActivityGet = 4,
  GoldBuy = 5,
}

/** Reads a skin's `equip_buff` or `own_buff`: "buff,value|buff,value". */
export const buffPairs = (column = ''): { id: number; val: number }[] =>
  column
    .split('|')
    .map(entry => entry.split(','))
    .filter(parts => parts.length >= 2)
    .map(([id, val]) => ({ id: Number(id), val: Number(val) || 0 }))
