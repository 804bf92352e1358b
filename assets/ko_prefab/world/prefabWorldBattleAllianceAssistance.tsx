import { CardLine, CardPlate } from '#/assets/kit/battle/targetCard'
import { Label, prefab, ref, Sprite } from '@/engine'
import { WorldBattleAllianceAssistance } from '@/features/rallies/cards/WorldBattleAllianceAssistance'

export default prefab(() => {
  const [head, name, place, count] = [ref(Sprite), ref(Label), ref(Label), ref(Label)]
  return (
    <CardPlate name="prefabWorldBattleAllianceAssistance" headRef={head} nameRef={name}>
      <WorldBattleAllianceAssistance nameLabel={name} coordLabel={place} icon={head} countLabel={count} />
      <CardLine line={0} icon="pin" valueRef={place} />
      <CardLine line={1} caption="reinforce_desc001" icon="tank" valueRef={count} />
    </CardPlate>
  )
})
