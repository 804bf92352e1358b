/*
 * Builds the refugee camp popup: the shared monster layout with a note added for when attacking is
 * not possible.
 */
import { Body } from '#/assets/kit'
import { MonsterPopup, monsterParts } from '#/assets/kit/world/monsterPopup'
import { Node, prefab, ref } from '@/engine'
import { WorldUIRefugeeCamp } from '@/features/world/popups/WorldUIRefugeeCamp'

export default prefab(() => {
  // The script holds both the attack button and the note. Nothing here hides the note, so its
  // display is left to the script.
  const [parts, attack, note] = [monsterParts(), ref(Node), ref(Node)]
  const popup = <WorldUIRefugeeCamp {...parts} attackNode={attack} canNotAttackNode={note} />
  return (
    <MonsterPopup
      name="WorldUIRefugeeCamp"
      action="102722"
      dropsCaption="102700"
      popup={popup}
      parts={parts}
      attackRef={attack}
    >
      <Body ref={note} text="Refugee_008" color="quiet" size={21} width={250} height={76} x={92} y={-158} />
    </MonsterPopup>
  )
})
