/*
 * Builds the popup for a tile on the world map: a card with a name, a defence bar and a row of
 * seven actions. The WorldFunctionTile component receives a ref to each part and handles every
 * action's click. The actions are all declared here, and the component can show or hide each one
 * through its node.
 */
import { CloseButton, FILL, Line, Name, Picture, Progress } from '#/assets/kit'
import { TileAction, TileCard, TilePopup } from '#/assets/kit/tilePopup'
import { Label, Node, on, ProgressBar, prefab, ref } from '@/engine'
import { WorldFunctionTile } from '@/features/territory/map/WorldFunctionTile'

export default prefab(() => {
  // defence is the text on the bar itself. The bar starts inactive, so it has to be activated
  // before either can be seen.
  const [name, defence, bar] = [ref(Label), ref(Label), ref(ProgressBar)]
  // These four and the three below share one Line of 108 wide buttons with gaps of 4. Four of them
  // take 444 and all seven 780, so the width depends on how many are left active.
  const [scout, attack, info, build] = [ref(Node), ref(Node), ref(Node), ref(Node)]
  // Handler names do not follow the button names here: invite calls onApplyClick and science calls
  // onAllianceScienceBtnClick.
  const [boss, science, invite] = [ref(Node), ref(Node), ref(Node)]
  // Made as a value because TilePopup takes the component through its popup prop, while the
  // children are the visible card.
  const popup = (
    <WorldFunctionTile
      nameLabel={name}
      defenceLabel={defence}
      defenceBar={bar}
      scoutBtn={scout}
      attackBtn={attack}
      infoBtn={info}
      buildBtn={build}
      bossBtn={boss}
      scienceBtn={science}
      inviteBtn={invite}
    />
  )
  // The card fills the popup's height of 256. The actions reach up to 22 + 108 = 130 from the
  // bottom, which is 126 from the top, so the bar at 70 has 56 to itself. A lower popup would push
  // the two together.
  return (
    <TilePopup name="WorldFunctionTile" popup={popup} height={256}>
      <TileCard {...FILL}>
        <CloseButton top={-20} right={-10} />
        <Name ref={name} size={28} width={360} top={20} />
        <Progress
          ref={bar}
          textRef={defence}
          color="blue"
          onPaper={true}
          width={370}
          x={12}
          top={70}
          active={false}
        >
          <Picture of="shield" size={50} x={-188} />
        </Progress>
        <Line bottom={22} height={108} gap={4}>
          <TileAction
            width={108}
            name="scout"
            ref={scout}
            icon="search"
            text="102721"
            onClick={on(WorldFunctionTile, 'onScoutClick')}
          />
          <TileAction
            width={108}
            name="attack"
            ref={attack}
            icon="missile"
            color="red"
            text="102535"
            onClick={on(WorldFunctionTile, 'onAttackClick')}
          />
          <TileAction
            width={108}
            name="details"
            ref={info}
            icon="tank"
            text="102643"
            onClick={on(WorldFunctionTile, 'onInfoClick')}
          />
          <TileAction
            width={108}
            name="build"
            ref={build}
            icon="hammer"
            color="green"
            text="112120"
            onClick={on(WorldFunctionTile, 'onBuildClick')}
          />
          <TileAction
            width={108}
            name="boss"
            ref={boss}
            icon="horn"
            color="red"
            text="territory_boss"
            onClick={on(WorldFunctionTile, 'onBossBtnClick')}
          />
          <TileAction
            width={108}
            name="science"
            ref={science}
            icon="bookScience"
            color="green"
            text="102424"
            onClick={on(WorldFunctionTile, 'onAllianceScienceBtnClick')}
          />
          <TileAction
            width={108}
            name="invite"
            ref={invite}
            icon="friends"
            color="blue"
            text="league_move_001"
            onClick={on(WorldFunctionTile, 'onApplyClick')}
          />
        </Line>
      </TileCard>
    </TilePopup>
  )
})
