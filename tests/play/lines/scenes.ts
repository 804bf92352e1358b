/** They play a scene or a battle, or suggest what the player may write, and don't show his state. */
export const SCENES =
  /Guide|^Npc|^RestartGame$|Battle(Main|Win|Lose)Panel|^WorldBoss(Appear|Come)TipPanel$|^(TreasurePanel|LevelUpPopUpPanel|VideoSheet|WorldUISearch)$/
