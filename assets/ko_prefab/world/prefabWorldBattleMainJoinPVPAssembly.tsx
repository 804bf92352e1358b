/*
 * Builds the target card for joining a rally that is already gathering. The card shows four
 * stacked lines and a note, and WorldBattleMainJoinPVPAllianceAssembly holds the refs to the
 * changing texts.
 */
import { Quiet } from '#/assets/kit'
import { CardLine, CardPlate } from '#/assets/kit/battle/targetCard'
import { Label, prefab, ref, Sprite } from '@/engine'
import { WorldBattleMainJoinPVPAllianceAssembly } from '@/features/rallies/cards/WorldBattleMainJoinPVPAllianceAssembly'

export default prefab(() => {
  const [head, name, place] = [ref(Sprite), ref(Label), ref(Label)]
  // Two labels carry times and are easy to swap: `march` is the clock line and goes in as
  // marchTimeLabel, while `time` is the assembly_time line and goes in as timeLabel.
  const [march, time, count] = [ref(Label), ref(Label), ref(Label)]
  return (
    <CardPlate name="prefabWorldBattleMainJoinPVPAssembly" headRef={head} nameRef={name} height={236}>
      <WorldBattleMainJoinPVPAllianceAssembly
        nameLabel={name}
        coordLabel={place}
        icon={head}
        countLabel={count}
        timeLabel={time}
        marchTimeLabel={march}
      />
      <CardLine line={0} icon="pin" valueRef={place} />
      <CardLine line={1} icon="clock" valueRef={march} />
      <CardLine line={2} caption="assembly_time" valueRef={time} />
      <CardLine line={3} caption="assembly_armysize" valueRef={count} />
      <Quiet text="assembly_joinassemblyinfo" size={19} width={390} bottom={18} />
    </CardPlate>
  )
})
