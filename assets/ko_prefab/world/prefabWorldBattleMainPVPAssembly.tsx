/*
 * Builds the target card for starting a rally against a player. Three lines give place, march time
 * and loot; below them, one inset lets the player step the gathering time and another shows the
 * army size. The step buttons call WorldBattleMainPVPAllianceAssembly, which also holds the refs
 * to the labels, the loot line and both buttons.
 */
import { Inset, Quiet, SignButton, Value } from '#/assets/kit'
import { CardLine, CardPlate } from '#/assets/kit/battle/targetCard'
import { Label, Node, on, prefab, ref, Sprite } from '@/engine'
import { WorldBattleMainPVPAllianceAssembly } from '@/features/rallies/cards/WorldBattleMainPVPAllianceAssembly'

export default prefab(() => {
  const [head, name, place, march] = [ref(Sprite), ref(Label), ref(Label), ref(Label)]
  // `lootRow` is the whole coin line and `loot` its value, so both refs sit on the same CardLine.
  const [loot, lootRow, time, count] = [ref(Label), ref(Node), ref(Label), ref(Label)]
  // The step buttons are held as nodes, apart from their click handlers, so the script can act on
  // each end of the range separately. They sit at 90 on either side of the time, whose 110 width
  // reaches only 55 each way.
  const [shorter, longer] = [ref(Node), ref(Node)]
  return (
    <CardPlate name="prefabWorldBattleMainPVPAssembly" headRef={head} nameRef={name} height={256}>
      <WorldBattleMainPVPAllianceAssembly
        nameLabel={name}
        coordLabel={place}
        icon={head}
        countLabel={count}
        lueduo={lootRow}
        lootLabel={loot}
        timeLabel={time}
        preTimeNode={shorter}
        nextTimeNode={longer}
        marchTimeLabel={march}
      />
      <CardLine line={0} icon="pin" valueRef={place} />
      <CardLine line={1} icon="clock" valueRef={march} />
      <CardLine line={2} caption="102711" icon="coin" valueRef={loot} ref={lootRow} />
      <Inset width={244} height={78} left={16} bottom={18}>
        <Quiet text="assembly_time" size={18} width={116} y={17} />
        <Value name="gatherTime" ref={time} size={28} width={110} y={-12} />
        <SignButton
          name="shorter"
          ref={shorter}
          sign="back"
          x={-90}
          scale={0.85}
          onClick={on(WorldBattleMainPVPAllianceAssembly, 'PreTimeClick')}
        />
        <SignButton
          name="longer"
          ref={longer}
          sign="next"
          x={90}
          scale={0.85}
          onClick={on(WorldBattleMainPVPAllianceAssembly, 'NextTimeClick')}
        />
      </Inset>
      <Inset width={136} height={78} right={16} bottom={18}>
        <Quiet text="assembly_scale" size={18} width={124} y={17} />
        <Value name="units" ref={count} size={28} width={124} y={-12} />
      </Inset>
    </CardPlate>
  )
})
