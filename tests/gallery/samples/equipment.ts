/*
 * Opens the equipment popups for land units, first putting parts into the bag or a slot where a
 * sample calls for them. Each popup gets the army type and a position.
 */
import { equipment } from '#/content/tables/goods/ids'
import { GameDefine } from '@/core/const'
import { DATA } from '@/data'
import { UI } from '@/ui'

const { Land } = GameDefine.ArmyType
const COGS = equipment(3, 1)

function installCogs() {
  DATA.UserData.UpdateArmyEquip({ armyType: Land, pos: 2, itemId: COGS })
}

export default {
  'Choose a part'() {
    // The amount falls as the level rises: nine parts of level 1, two of level 8.
    for (let level = 1; level <= 8; level++)
      DATA.UserData.UpdateItem({ itemId: equipment(3, level), amount: 10 - level })
    UI.OpenUI('ArmyEquipListPopup', Land, 2)
  },
  'An installed part': () => UI.OpenUI('ArmyEquipInstalledPopup', COGS, Land, 2),
  'Compose a part'() {
    installCogs()
    UI.OpenUI('ArmyEquipComposePopup', COGS, Land, 2)
  },
  'Upgrade equipment': () => UI.OpenUI('ArmyEquipUpgradePopup', Land, 0),
}
