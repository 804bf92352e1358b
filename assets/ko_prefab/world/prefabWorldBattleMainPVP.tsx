import { CardLine, CardPlate } from '#/assets/kit/battle/targetCard'
import { Label, Node, prefab, ref, Sprite } from '@/engine'
import { WorldMapBattleMainPVPComponent } from '@/features/battle/cards/WorldMapBattleMainPVPComponent'

export default prefab(() => {
  const [head, name] = [ref(Sprite), ref(Label)]
  const [place, loot, lootRow] = [ref(Label), ref(Label), ref(Node)]
  return (
    <CardPlate name="prefabWorldBattleMainPVP" headRef={head} nameRef={name}>
      <WorldMapBattleMainPVPComponent
        nameLabel={name}
        coordLabel={place}
        avatar={head}
        resNode={lootRow}
        lootLabel={loot}
      />
      <CardLine line={0} icon="pin" valueRef={place} />
      <CardLine line={1} caption="102711" icon="coin" valueRef={loot} ref={lootRow} />
    </CardPlate>
  )
})
