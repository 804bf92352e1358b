/*
 * Builds the target card for attacking another player, with the place on the first line and the
 * loot on the two below. WorldMapBattleMainPVPComponent receives the refs.
 */
import { Box, FILL } from '#/assets/kit'
import { CardLine, CardPlate } from '#/assets/kit/battle/targetCard'
import { Label, Node, prefab, ref, Sprite } from '@/engine'
import { WorldMapBattleMainPVPComponent } from '@/features/battle/cards/WorldMapBattleMainPVPComponent'

export default prefab(() => {
  const [head, name] = [ref(Sprite), ref(Label)]
  // `lootRow` is a box around both loot lines, so the heading and the coin amount are handled as
  // one node, while `loot` is just the amount.
  const [place, loot, lootRow] = [ref(Label), ref(Label), ref(Node)]
  return (
    <CardPlate name="prefabWorldBattleMainPVP" headRef={head} nameRef={name} height={182}>
      <WorldMapBattleMainPVPComponent
        nameLabel={name}
        coordLabel={place}
        avatar={head}
        resNode={lootRow}
        lootLabel={loot}
      />
      <CardLine line={0} icon="pin" valueRef={place} />
      <Box ref={lootRow} {...FILL}>
        <CardLine line={1} caption="102695" />
        <CardLine line={2} caption="102711" icon="coin" valueRef={loot} />
      </Box>
    </CardPlate>
  )
})
