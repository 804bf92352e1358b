/*
 * Builds the world site popup: a tile popup around a stronghold card that shows the level, a coin
 * figure and the action buttons. One shared set of refs is spread into the WorldSitePanel
 * component and also given to the popup, the card and the button lines, so the component works on
 * the same nodes the layout draws. Clicks run the other way, through on() with the name of a
 * WorldSitePanel method. The groups in the action slot start inactive, so it stays empty until one
 * is switched on.
 */
import { IconButton, Line, Picture, Quiet, Snug, TextButton, Title } from '#/assets/kit'
import { TileAction, TilePopup, TileTools } from '#/assets/kit/tilePopup'
import { ACTIONS_Y, STRONGHOLD_HEIGHT, StrongholdCard, strongholdParts } from '#/assets/kit/world/stronghold'
import { Label, Node, on, prefab, ref } from '@/engine'
import { WorldSitePanel } from '@/features/worldSites/popup/WorldSitePanel'

export default prefab(() => {
  // Taken once per build, because closeNode, SelfNode and OtherNode from this set are attached
  // below while the component receives the same set. A second call in one of those places would
  // separate the component's refs from the drawn nodes.
  const parts = strongholdParts()
  const [level, coins] = [ref(Label), ref(Label)]
  // Gather and reinforce sit inside SelfNode, so each can be hidden while that line is shown.
  // Scout and attack have no ref here and appear or vanish together with OtherNode.
  const [gather, reinforce, alone, settings] = [ref(Node), ref(Node), ref(Node), ref(Node)]
  const popup = (
    <WorldSitePanel
      {...parts}
      LabSiteLevel={level}
      LabCoinProduct={coins}
      btnCollecting={gather}
      btnReinForce={reinforce}
      BtnNoAlliance={alone}
      BtnSetting={settings}
    />
  )
  // SelfNode, OtherNode and BtnNoAlliance share the height ACTIONS_Y, so two of them active at
  // once would overlap. BtnSetting also starts hidden, while its neighbours history and info do
  // not.
  return (
    <TilePopup name="WorldSitePanel" popup={popup} closeRef={parts.closeNode} height={STRONGHOLD_HEIGHT}>
      <StrongholdCard
        parts={parts}
        picture={{ width: 128, height: 116, y: 132 }}
        timeCaption="100288"
        idle="wonder_041"
        onJump={on(WorldSitePanel, 'onMiniMapJumpClick')}
      >
        <Title ref={level} size={21} width={100} x={-160} y={84} />
        <Quiet text="gather_003" size={19} width={170} x={-84} y={72} align="left" />
        <Line anchorX={1} x={216} y={72} gap={4}>
          <Picture of="coin" size={32} />
          <Snug ref={coins} color="plain" size={23} width={90} />
        </Line>
        <Line ref={parts.SelfNode} name="SelfNode" y={ACTIONS_Y} active={false}>
          <TileAction
            ref={gather}
            name="btnCollecting"
            icon="coins"
            text="107298"
            color="green"
            onClick={on(WorldSitePanel, 'onCollectClick')}
          />
          <TileAction
            ref={reinforce}
            name="btnReinForce"
            icon="shield"
            text="102703"
            color="green"
            onClick={on(WorldSitePanel, 'onReinforceClick')}
          />
        </Line>
        <Line ref={parts.OtherNode} name="OtherNode" y={ACTIONS_Y} active={false}>
          <TileAction
            name="BtnScout"
            icon="binoculars"
            text="102721"
            onClick={on(WorldSitePanel, 'onScoutClick')}
          />
          <TileAction
            name="BtnAttack"
            icon="missile"
            text="102535"
            color="red"
            onClick={on(WorldSitePanel, 'onAttackClick')}
          />
        </Line>
        <TextButton
          ref={alone}
          name="BtnNoAlliance"
          text="site_alliances_only"
          icon="lock"
          color="blue"
          width={380}
          y={ACTIONS_Y}
          active={false}
          onClick={on(WorldSitePanel, 'onNoAllianceClick')}
        />
        <TileTools favorite={false} onShare={on(WorldSitePanel, 'chatLinkShareClick')}>
          <IconButton
            ref={settings}
            name="BtnSetting"
            icon="gear"
            color="cream"
            active={false}
            onClick={on(WorldSitePanel, 'onSettingClick')}
          />
          <IconButton
            name="history"
            icon="order"
            color="cream"
            onClick={on(WorldSitePanel, 'onHistoryClick')}
          />
          <IconButton icon="info" color="cream" onClick={on(WorldSitePanel, 'onInfoClick')} />
        </TileTools>
      </StrongholdCard>
    </TilePopup>
  )
})
