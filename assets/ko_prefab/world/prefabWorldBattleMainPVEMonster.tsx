/*
 * Builds the target card for attacking a monster: three lines and a description, each tied by a
 * ref to WorldMapBattleMainPVMComponent.
 */
import { Body } from '#/assets/kit'
import { CardLine, CardPlate } from '#/assets/kit/battle/targetCard'
import { Label, prefab, ref, Sprite } from '@/engine'
import { WorldMapBattleMainPVMComponent } from '@/features/battle/cards/WorldMapBattleMainPVMComponent'

export default prefab(() => {
  const [head, name] = [ref(Sprite), ref(Label)]
  // The `level` and `power` lines have no caption or icon here, unlike `cost`. The description
  // starts 160 from the top and is 58 high, so it ends at 218 and leaves 16 of the 234 height.
  const [level, power, cost, desc] = [ref(Label), ref(Label), ref(Label), ref(Label)]
  return (
    <CardPlate name="prefabWorldBattleMainPVEMonster" headRef={head} nameRef={name} height={234}>
      <WorldMapBattleMainPVMComponent
        icon={head}
        nameLabel={name}
        levelLabel={level}
        powerLabel={power}
        costLabel={cost}
        descLabel={desc}
      />
      <CardLine line={0} valueRef={level} />
      <CardLine line={1} valueRef={power} />
      <CardLine line={2} caption="102696" icon="bolt" valueRef={cost} />
      <Body ref={desc} size={21} left={24} top={160} width={372} height={58} align="left" />
    </CardPlate>
  )
})
