/*
 * Assembles the battle screen: two tilted grounds that meet along a slanted front, an army on each
 * side, and the formation panel and battle display above them. NBattleMainComponent receives the
 * main layers, while BattleField receives both grounds and both slot areas. The attacker owns
 * everything called down and the defender everything called up. Each Side builds its places from a
 * slot prefab and keeps units and effects in nodes of their own, which its SlotArea is given.
 */
import { Box, FILL, Picture, Title } from '#/assets/kit'
import { FormationPanel } from '#/assets/kit/battle/formation'
import { BattleHud } from '#/assets/kit/battle/hud'
import { PRE_ARMYS } from '#/assets/kit/battle/previews'
import { NBattleForces } from '@/core/const/battle'
import { BlockInput, Label, Mask, Node, OwnBatches, prefab, type Ref, ref } from '@/engine'
import { NBattleMainComponent } from '@/features/battle/panel/NBattleMainComponent'
import { TOP_Z_INDEX } from '@/features/battle/replay/showEffect'
import { BattleField } from '@/features/battle/scene/BattleField'
import { BattleGround, bgHeight, bgWidth } from '@/features/battle/scene/BattleGround'
import { BattleSlot } from '@/features/battle/scene/BattleSlot'
import { SlotArea } from '@/features/battle/scene/SlotArea'

const { Attacker, Defender } = NBattleForces
/** The line between the halves runs along the front rows. */
const FRONT = { y: 100, angle: -36 }

/**
 * Makes the prefab for one place on the field; the two sides differ only in the pill behind the
 * number. The refs are created inside the inner function, so each place built gets its own. Only
 * the plain back is visible at first: `sea`, `ArmyBack` and the number start inactive, and
 * BattleSlot has the refs to change that.
 */
const slot = (pill: 'kit/level_pill' | 'kit/red_number') =>
  prefab(() => {
    const [back, num, label, sea, under] = [ref(Node), ref(Node), ref(Label), ref(Node), ref(Node)]
    return (
      <Node name="slot">
        <BattleSlot back={back} num={num} numLabel={label} underlays={[sea, under]} />
        <Picture name="back" ref={back} of="battle/slot" y={-8} />
        <Picture name="sea" ref={sea} of="battle/pond" y={-8} active={false} />
        <Node name="ArmyBack" ref={under} active={false}>
          <Node name="view">
            <Picture name="1" of="battle/wake" y={-8} />
            <Node name="2" />
          </Node>
        </Node>
        <Picture name="num" ref={num} of={pill} width={66} height={28} active={false}>
          <Title ref={label} size={20} width={58} />
        </Picture>
      </Node>
    )
  })
/**
 * Side picks its entry with `SLOTS[force]`, so the order here must follow the numeric values of
 * NBattleForces. The `!` there silences the type check, and a force without an entry would pass
 * undefined on to SlotArea.
 */
const SLOTS = [slot('kit/level_pill'), slot('kit/red_number')]

/**
 * Lays three tiles under a BattleGround, which learns its side from `force`. The tiles are given
 * neither picture nor position here.
 */
const Ground = ({ force, ground }: { force: NBattleForces; ground: Ref<BattleGround> }) => (
  <Node name="tilt">
    <Node name="ground">
      <BattleGround ref={ground} force={force} />
      {[0, 1, 2].map(() => (
        // Neighbours overlap by a pixel, or a seam would flicker between them.
        <Picture name="tile" width={bgWidth + 2} height={bgHeight + 2} />
      ))}
    </Node>
  </Node>
)

/**
 * `effects` is a child of `units` because a z-index only orders siblings: TOP_Z_INDEX lifts the
 * effects above the units standing next to them in the same parent. Moved outside, it would no
 * longer be compared with them.
 */
function Side({ force, area, x, y }: { force: NBattleForces; area: Ref<SlotArea>; x: number; y: number }) {
  const [units, effects] = [ref(Node), ref(Node)]
  return (
    <Node name={force === Attacker ? 'armyParentDown' : 'armyParentUp'} x={x} y={y}>
      <OwnBatches />
      <Node name="slots">
        <SlotArea ref={area} force={force} prefabPos={SLOTS[force]!} units={units} effects={effects} />
      </Node>
      <Node name={force === Attacker ? 'attackerNode' : 'defenderNode'} ref={units}>
        <OwnBatches />
        <Node name="effects" ref={effects} zIndex={TOP_Z_INDEX}>
          <OwnBatches />
        </Node>
      </Node>
    </Node>
  )
}

export default prefab(() => {
  // Keep the pairs together: `upBg` and `upSlots` go with the Defender, `downBg` and `downSlots`
  // with the Attacker. Crossing them would give BattleField one side's ground with the other
  // side's places.
  const [field, upBg, downBg] = [ref(BattleField), ref(BattleGround), ref(BattleGround)]
  const [upSlots, downSlots] = [ref(SlotArea), ref(SlotArea)]
  const [armies, blood, formation, hud, card] = [ref(Node), ref(Node), ref(Node), ref(Node), ref(Node)]
  const [ownSkills, enemySkills] = [ref(Node), ref(Node)]
  // The mask cuts the defender's ground along the front. `front` moves up 100 and turns by -36;
  // inside the mask the ground is turned by 36 and moved down 100, which cancels both, so only the
  // cut is slanted and the ground lies as if never moved. Change FRONT and both corrections
  // follow. Order matters too: the armies come after the clouds and are drawn over them, with the
  // attacker over the defender and the blood layer over both. Their offsets shrink with the 0.88
  // scale: the defender's 205 ends at 205 × 0.88 + 10 = 190.4.
  return (
    <Box name="NBattleMain" {...FILL}>
      <NBattleMainComponent
        battleNode={field}
        armyParent={armies}
        bloodLayer={blood}
        battlePanel={formation}
        battleingPanel={hud}
        pveMonsterNode={card}
        attackHeroSkillNodes={ownSkills}
        defendHeroSkillNodes={enemySkills}
        preArmys={PRE_ARMYS}
      />
      <Box name="BLOCK" width={3000} height={3000}>
        <BlockInput />
      </Box>
      {/* Hides what lies below until the battlefield has loaded; every whole screen has it already. */}
      <Picture name="backdrop" of="kit/ground" {...FILL} top={-80} />
      <Node name="view">
        <Node name="battleNode">
          <BattleField
            ref={field}
            upBg={upBg}
            downBg={downBg}
            upPosContainer={upSlots}
            downPosContainer={downSlots}
          />
          <Ground force={Attacker} ground={downBg} />
          <Node name="front" {...FRONT}>
            <Node name="upperHalf" width={2400} height={1200} anchorY={0}>
              <Mask />
              <Node angle={-FRONT.angle}>
                <Node y={-FRONT.y}>
                  <Ground force={Defender} ground={upBg} />
                </Node>
              </Node>
            </Node>
            {[-600, 0, 600].map(x => (
              <Picture name="clouds" of="battle/front" x={x} />
            ))}
          </Node>
          <Node name="armies" ref={armies} y={10} scale={0.88}>
            <Side force={Defender} area={upSlots} x={55} y={205} />
            <Side force={Attacker} area={downSlots} x={10} y={30} />
            <Node name="bloodLayer" ref={blood}>
              <OwnBatches />
            </Node>
          </Node>
        </Node>
      </Node>
      <Node name="pveMonsterNode" ref={card} x={40} y={300} />
      <Node name="defendHeroSkillNodes" ref={enemySkills} y={280} />
      <Node name="attackHeroSkillNodes" ref={ownSkills} y={-340} />
      <FormationPanel node={formation} />
      <BattleHud ref={hud} />
    </Box>
  )
})
