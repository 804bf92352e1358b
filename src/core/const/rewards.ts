/** One entry of a reward. */
export class RewardItemData {
  constructor(
    /** A `ResourceType`. */
    public Type = 0,
    public Count = 0,
    /** The row that an item, army or building entry names; 0 for a plain resource. */
    public ItemId = 0,
  ) {}
}

/** One entry of what a chest shows while it opens, or gives. */
export class TreasureData {
  constructor(
    /** A `ResourceType`. */
    readonly Type: number,
    /** 0 for a plain resource. */
    readonly ItemId: number,
    readonly Num: number,
  ) {}
}

/** The state of the home's money tree. */
export class SharkMoneyTreeData {
  /** Set by the player's data store from each money tree reply. */
  treeSwitch = 0

  constructor(
    /** Free shakes used. */
    public moneyTreeUseFreeTime: number,
    /** Shakes bought with gold. */
    public moneyTreeUseBuyTime: number,
    public moneyTreeJackpotNum: number,
    public totalNum: number,
    public currentClickNum: number,
    /** Coins a plain shake gives now. */
    public mutipleBaseValue: number,
    public moneyTreeCritPoint: number,
  ) {}
}
