/*
 * Builds the target card for reinforcing an ally, with a place line above a count line.
 * WorldBattleAllianceAssistance gets the same refs as the card.
 */
import { CardLine, CardPlate } from '#/assets/kit/battle/targetCard'
import { Label, Node, prefab, ref, Sprite } from '@/engine'
import { WorldBattleAllianceAssistance } from '@/features/rallies/cards/WorldBattleAllianceAssistance'

export default prefab(() => {
  // The second line has two refs: `count` is its text and `line` the whole row, so the script can
  // act on the row with its caption and icon.
  const [head, name, place, count, line] = [ref(Sprite), ref(Label), ref(Label), ref(Label), ref(Node)]
  return (
    <CardPlate name="prefabWorldBattleAllianceAssistance" headRef={head} nameRef={name}>
      <WorldBattleAllianceAssistance
        nameLabel={name}
        coordLabel={place}
        icon={head}
        countLabel={count}
        countLine={line}
      />
      <CardLine line={0} icon="pin" valueRef={place} />
      <CardLine ref={line} line={1} caption="reinforce_desc001" icon="tank" valueRef={count} />
    </CardPlate>
  )
})
