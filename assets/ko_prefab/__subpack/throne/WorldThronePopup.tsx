/*
 * Builds the popup for the throne's tile on the world map: a stronghold card with an effect text,
 * an attack progress bar, tools and one line of actions. Three such lines lie at the same height
 * and start inactive, for the own side, for others and for peace, so WorldThronePopup has to turn
 * on the one that applies. Two of them are built from the tables, whose last column names the
 * WorldThronePopup method to call.
 */
import { Body, CloseButton, IconButton, Line, Progress } from '#/assets/kit'
import { TileAction, TilePopup, TileTools } from '#/assets/kit/tilePopup'
import { ACTIONS_Y, STRONGHOLD_HEIGHT, StrongholdCard, strongholdParts } from '#/assets/kit/world/stronghold'
import { Label, Node, on, ProgressBar, prefab, ref } from '@/engine'
import { WorldThronePopup } from '@/features/throne/war/WorldThronePopup'

// biome-ignore format: a table
const IN_WAR = [
  ['BtnScout', 'binoculars', '102721', 'blue', 'onScoutClick'],
  ['BtnAssembly', 'flag', 'assembly', 'red', 'onAssemblyClick'],
  ['BtnAttack', 'missile', '102535', 'red', 'onAttackClick'],
] as const
// biome-ignore format: a table
const IN_PEACE = [
  ['BtnOfficial', 'medal', 'kingdom_017', 'onOfficialClick'],
  ['BtnPastKings', 'order', 'kingdom_011', 'onPastKingsClick'],
  ['BtnManage', 'crown', 'kingdom_016', 'onManageClick'],
  ['BtnRank', 'podium', 'kingdom_010', 'onRankClick'],
] as const

export default prefab(() => {
  // The shared stronghold refs, among them SelfNode, OtherNode and closeNode. They reach
  // WorldThronePopup by spreading, so their keys must match its property names.
  const parts = strongholdParts()
  // The refs that this popup has beyond the shared ones. The peace line holds four actions of 112
  // with gaps of 2, 4 * 112 + 3 * 2 = 454 in all, which is why it sets a smaller width and gap
  // than a default line.
  const [peace, close, effect, time, bar] = [ref(Node), ref(Node), ref(Label), ref(Label), ref(ProgressBar)]
  // Made apart from the layout because TilePopup takes the component as a prop, not as a child.
  const popup = (
    <WorldThronePopup
      {...parts}
      PeaceNode={peace}
      BtnCloseInUI={close}
      LabBuff={effect}
      AttackTime={time}
      AttackProgress={bar}
    />
  )
  return (
    <TilePopup name="WorldThronePopup" popup={popup} closeRef={parts.closeNode} height={STRONGHOLD_HEIGHT}>
      <StrongholdCard
        parts={parts}
        picture={{ width: 120, height: 120, y: 130 }}
        idle="kingdom_at_peace"
        onJump={on(WorldThronePopup, 'onMiniMapJumpClick')}
      >
        <Body
          ref={effect}
          color="quiet"
          size={18}
          smallest={15}
          width={300}
          height={26}
          x={-84}
          y={83}
          align="left"
        />
        <Progress ref={bar} textRef={time} size="m" color="red" width={300} x={66} y={52} />
        <Line ref={parts.SelfNode} name="SelfNode" y={ACTIONS_Y} active={false}>
          <TileAction
            name="BtnReinforce"
            icon="shield"
            text="102703"
            color="green"
            onClick={on(WorldThronePopup, 'onReinforceClick')}
          />
        </Line>
        <Line ref={parts.OtherNode} name="OtherNode" y={ACTIONS_Y} active={false}>
          {IN_WAR.map(([name, icon, text, color, handler]) => (
            <TileAction
              name={name}
              icon={icon}
              text={text}
              color={color}
              onClick={on(WorldThronePopup, handler)}
            />
          ))}
        </Line>
        <Line ref={peace} name="PeaceNode" y={ACTIONS_Y} gap={2} active={false}>
          {IN_PEACE.map(([name, icon, text, handler]) => (
            <TileAction
              name={name}
              icon={icon}
              text={text}
              width={112}
              onClick={on(WorldThronePopup, handler)}
            />
          ))}
        </Line>
        <TileTools favorite={false} onShare={on(WorldThronePopup, 'chatLinkShareClick')}>
          <IconButton icon="info" color="cream" onClick={on(WorldThronePopup, 'onInfoClick')} />
        </TileTools>
        <CloseButton ref={close} name="BtnCloseInUI" left={-14} top={-30} />
      </StrongholdCard>
    </TilePopup>
  )
})
