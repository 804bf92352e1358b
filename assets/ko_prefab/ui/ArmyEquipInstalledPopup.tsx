/*
 * Builds the dialog for a piece already in place, with a card above two buttons. Replace calls
 * onReplaceBtnClick and compose calls onUpgradeBtnClick on ArmyEquipInstalledPopup.
 */
import { Dialog, Line, TextButton } from '#/assets/kit'
import { PieceCard } from '#/assets/kit/equipment'
import { Node, on, prefab, ref } from '@/engine'
import { ArmyEquipItem } from '@/features/equipment/ArmyEquipItem'
import { ArmyEquipInstalledPopup } from '@/features/equipment/popups/ArmyEquipInstalledPopup'

export default prefab(() => {
  // The compose button has a ref, so the popup can reach it apart from the click; the replace
  // button has none and stays as built here.
  const [item, compose] = [ref(ArmyEquipItem), ref(Node)]
  return (
    <Dialog name="ArmyEquipInstalledPopup" title="102204" height={420}>
      <ArmyEquipInstalledPopup curItem={item} upgradeBtn={compose} />
      <PieceCard ref={item} top={16} />
      <Line bottom={22} height={78} gap={14}>
        <TextButton
          name="replace"
          text="112107"
          color="blue"
          size="l"
          onClick={on(ArmyEquipInstalledPopup, 'onReplaceBtnClick')}
        />
        <TextButton
          name="compose"
          ref={compose}
          text="112106"
          size="l"
          onClick={on(ArmyEquipInstalledPopup, 'onUpgradeBtnClick')}
        />
      </Line>
    </Dialog>
  )
})
