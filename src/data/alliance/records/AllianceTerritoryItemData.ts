type Data = Record<string, any>

export enum AllianceTerritoryBuildStatus {
  /** `conditions` says how far the alliance has come. */
  Locked = 0,
  CanBuild = 1,
  Building = 2,
  CanGarrison = 3,
}

/** A building of the alliance as the server knows it. */
export class AllianceTerritoryItemData {
  State = AllianceTerritoryBuildStatus.Locked
  /** Members, power, sciences and strong members: the progress of the conditions in the table. */
  conditions = [0, 0, 0, 0]
  /** 0 until it stands on the map. */
  Uid = 0
  /** Troops, construction and place, of a building on the map. */
  info: Data = {}
  /** The prices of a donation. */
  donate: Data = {}

  constructor(
    /** Its row in the table "alliance_building". */
    readonly Id: number,
  ) {}

  /** The marches at the building, and their limit. */
  get CurMarchNum(): number {
    return this.info.cur_march ?? 0
  }

  get MaxMarchNum(): number {
    return this.info.max_march ?? 0
  }

  setServerInfo({ st, lock, uuid, info }: Data): void {
    this.State = st
    if (st === AllianceTerritoryBuildStatus.Locked) this.conditions = [1, 2, 3, 4].map(n => lock?.[n] ?? 0)
    this.Uid = Number(uuid ?? 0)
    this.info = info ?? this.info
    this.donate = info?.donate ?? this.donate
  }
}
