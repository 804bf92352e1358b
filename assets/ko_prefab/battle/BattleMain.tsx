/*
 * Fills the BattleMain screen with a short notice in place of a battlefield, next to a BattleMain
 * component without props.
 */
import { Body, Screen } from '#/assets/kit'
import { prefab } from '@/engine'
import { BattleMain } from '@/features/battle/panel/BattleMain'

export default prefab(() => (
  <Screen name="BattleMain" title="dev_old_battle" icon="flask">
    <BattleMain />
    <Body text="dev_no_old_battle" color="quiet" size={24} width={440} height={140} />
  </Screen>
))
