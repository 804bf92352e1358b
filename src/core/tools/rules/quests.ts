interface Quest {
  Order: number
  Id: number
}

export const QuestSort = (a: Quest, b: Quest): number => a.Order - b.Order || a.Id - b.Id

/** Sorts the quests in place. */
export function SortQuestList(list: Quest[]): void {
  list.sort(QuestSort)
}
