/*
 * Builds the target card for an air drop. One set of refs ties the card's picture, name and count
 * line to WorldBattleAirDrop, and NOBODY is the head picture the card starts with.
 */
import { CardLine, CardPlate, NOBODY } from '#/assets/kit/battle/targetCard'
import { Label, prefab, ref, Sprite } from '@/engine'
import { WorldBattleAirDrop } from '@/features/battle/cards/WorldBattleAirDrop'

export default prefab(() => {
  const [head, name] = [ref(Sprite), ref(Label)]
  const count = ref(Label)
  return (
    <CardPlate name="prefabWorldBattleAirDrop" head={NOBODY} headRef={head} nameRef={name}>
      <WorldBattleAirDrop PlayerIcon={head} LabPlayerName={name} LabCount={count} />
      <CardLine line={0} caption="102695" icon="airdrop" valueRef={count} />
    </CardPlate>
  )
})
