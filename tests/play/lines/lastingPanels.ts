import { builtPanels } from '#/tests/builtPanels'

/** They play a scene or a battle, or suggest what the player may write, and don't show his state. */
const SCENES =
  /Guide|^Npc|^RestartGame$|Battle(Main|Win|Lose)Panel|^WorldBoss(Appear|Come)TipPanel$|^(TreasurePanel|LevelUpPopUpPanel|VideoSheet|WorldUISearch)$/
/** The first is switched off and closes at once; the second needs a unit in training, and its prices fall by the second. */
const NEVER_STILL = /^Army(BoxPanel|SpeedPopup)$/

/** The panels that can be held open, and show the player's state. */
export const lastingPanels = builtPanels.filter(name => !SCENES.test(name) && !NEVER_STILL.test(name))
