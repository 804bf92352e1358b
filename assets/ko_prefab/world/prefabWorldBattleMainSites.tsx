/*
 * Builds the target card for a world site, with NOBODY as the starting head picture and a single
 * line whose value WorldBattleMainWorldSite holds as LabMarchTime.
 */
import { CardLine, CardPlate, NOBODY } from '#/assets/kit/battle/targetCard'
import { Label, prefab, ref, Sprite } from '@/engine'
import { WorldBattleMainWorldSite } from '@/features/battle/cards/WorldBattleMainWorldSite'

export default prefab(() => {
  const [head, name] = [ref(Sprite), ref(Label)]
  const time = ref(Label)
  return (
    <CardPlate name="prefabWorldBattleMainSites" head={NOBODY} headRef={head} nameRef={name}>
      <WorldBattleMainWorldSite LabName={name} Icon={head} LabMarchTime={time} />
      <CardLine line={0} caption="101024" valueRef={time} />
    </CardPlate>
  )
})
