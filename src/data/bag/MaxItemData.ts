/** What merges have now reached for the first time. */
export class MaxItemData {
  private buildings: number[] = []
  private armies: number[] = []

  /** Each a list, a text of ids with commas, or one id. */
  UpdateData(buildingTips: unknown, armyTips: unknown): void {
    this.buildings = idsIn(buildingTips)
    this.armies = idsIn(armyTips)
  }

  CheckHaveBuilding(id: number | string): boolean {
    return this.buildings.includes(Number(id))
  }

  CheckHaveArmy(id: number | string): boolean {
    return this.armies.includes(Number(id))
  }
}

const idsIn = (tips: unknown) => (String(tips) === '' ? [] : String(tips).split(',').map(Number))
