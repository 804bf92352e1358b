/** How a look is got: the client's kinds of sale buttons. */
export const SALE = { gift: 0, patches: 1, activity: 2, gold: 3 }

/** Shop rows that sell looks for gold, by what they sell. */
export const LOOK_SHOP = { skin: 201, marchSkin: 202, headFrame: 203, skinTrial: 204 }

/** Items that give a look. Only skins and their patches may name a skin's id in `para1`. */
export const LOOK_ITEM = {
  skin: (skin: number) => 2900000 + (skin - 1710500),
  /** Lends the skin for a few days. */
  trial: (skin: number) => 2905000 + (skin - 1710500),
  patch: (skin: number) => 2910000 + (skin - 1710500),
  marchSkin: (id: number) => 2920000 + id,
  nameplate: (id: number) => 2930000 + id,
  headFrame: (id: number) => 2940000 + id,
}

/** Picture offsets, "x,y,scale". */
export const CENTRED = '0,0,1.000'
