/*
 * Builds the popup for a city tapped on the world map. The card shows the owner, level, power and
 * place, then one of three strips for own, allied or enemy cities, then a row of actions made from
 * the ACTIONS table. WorldMapCityComponent holds the refs and receives the clicks; the strips, the
 * actions and the king's strip all start hidden, so it must switch on what suits the city.
 */
import { Head, Inset, Line, Name, Picture, Progress, Quiet, TextButton, Value } from '#/assets/kit'
import { CARD_WIDTH, Fact, TileAction, TileCard, TilePopup, TileTools } from '#/assets/kit/tilePopup'
import { BlockInput, Button, Label, Node, on, ProgressBar, prefab, type Ref, ref, Sprite } from '@/engine'
import { KING_STRIP, WorldMapCityComponent } from '@/features/world/popups/city/WorldMapCityComponent'

/**
 * Shared by the popup, the card and the king's strip, which is placed at minus half of it, so a
 * change here moves all three together.
 */
const HEIGHT = 356

// biome-ignore format: a table
const ACTIONS = [
  ['BtnHome', 'home', '102705', 'green', 'onBtnClickHome'],
  ['BtnShield', 'umbrella', '104113', 'blue', 'onBtnHudun'],
  ['BtnSkin', 'bow', 'skin_009', 'blue', 'onCastleFaceBtnClick'],
  ['BtnVisit', 'friends', '102418', 'blue', 'onBtn_Visit'],
  ['BtnAssistance', 'shield', '102703', 'green', 'onBtn_Assistance'],
  ['BtnSupply', 'crate', '102704', 'blue', 'onBtn_Supply'],
  ['BtnScout', 'binoculars', '107325', 'blue', 'onBtn_Scout'],
  ['BtnSuperScout', 'binoculars', 'advanced_scout_01', 'blue', 'onBtn_SuperScout'],
  ['BtnAttack', 'missile', '102535', 'red', 'onBtn_Attack'],
  ['BtnAssembly', 'flag', 'assembly', 'red', 'onBtn_Assembly'],
] as const

/**
 * One strip serves both own and enemy cities, differing only in name and refs. The Button has no
 * node of its own, so the whole strip is the tap area, and a pressedScale of 1 keeps the strip
 * from changing size when pressed.
 */
function EnergyStrip({ name, strip, bar }: { name: string; strip: Ref<Node>; bar: Ref<ProgressBar> }) {
  return (
    <Inset name={name} ref={strip} width={432} height={52} y={-6} active={false}>
      <Button clickEvents={[on(WorldMapCityComponent, 'ShowEnergyTips')]} pressedScale={1} />
      <Picture of="shield" size={40} x={-186} />
      <Value text="101184" size={21} width={160} x={-158} align="left" />
      <Progress ref={bar} size="m" onPaper={true} width={186} x={108} />
    </Inset>
  )
}

export default prefab(() => {
  const [name, level, power, place] = [ref(Label), ref(Label), ref(Label), ref(Label)]
  // These three strips share one place, 432 by 52 at y -6, so showing two at once would lay one
  // over the other.
  const [own, ally, enemy] = [ref(Node), ref(Node), ref(Node)]
  // `buttons` is the action row as a whole. The single buttons have no refs, so the names and
  // order in ACTIONS are what tell them apart.
  const [around, buttons, king, favorite] = [ref(Node), ref(Node), ref(Node), ref(Node)]
  // The bars are separate from the strips: `ownEnergy` sits in the own strip and goes in as
  // myEnergyPoint, `energy` in the enemy strip as energyPoint.
  const [head, ownEnergy, energy] = [ref(Sprite), ref(ProgressBar), ref(ProgressBar)]
  const popup = (
    <WorldMapCityComponent
      closeNode={around}
      nameLabel={name}
      levelLabel={level}
      powerLabel={power}
      posLabel={place}
      icon={head}
      myBtnNode={own}
      alliBtnNode={ally}
      enemyBtnNode={enemy}
      energyPoint={energy}
      myEnergyPoint={ownEnergy}
      BtnLayout={buttons}
      KingNode={king}
      favoriteBtnNode={favorite}
    />
  )
  // The king's strip is centred on the card's lower edge, at y -178, and is twice KING_STRIP high.
  // It comes before TileCard so that the card covers its upper half; its buttons are therefore set
  // half a KING_STRIP below centre, in the part that shows. BlockInput keeps taps between those
  // buttons from reaching what lies behind. In the ACTIONS loop, `name` is the button's own name
  // and hides the label ref of the same name.
  return (
    <TilePopup name="WorldUICity" popup={popup} closeRef={around} height={HEIGHT}>
      <Picture
        ref={king}
        name="KingNode"
        of="kit/bubble"
        width={CARD_WIDTH}
        height={2 * KING_STRIP}
        y={-HEIGHT / 2}
        active={false}
      >
        <BlockInput />
        <Line y={-KING_STRIP / 2 - 1} gap={12}>
          <TextButton
            name="BtnOfficial"
            text="kingdom_021"
            icon="crown"
            color="blue"
            size="s"
            width={210}
            onClick={on(WorldMapCityComponent, 'onOfficialClick')}
          />
          <TextButton
            name="BtnGift"
            text="city_gift"
            icon="gift"
            color="blue"
            size="s"
            width={210}
            onClick={on(WorldMapCityComponent, 'onGiftClick')}
          />
        </Line>
      </Picture>
      <TileCard height={HEIGHT}>
        <Head
          of="headpic/captain"
          pictureRef={head}
          width={104}
          x={-164}
          y={104}
          onClick={on(WorldMapCityComponent, 'ShowPlayerInfo')}
        />
        <Quiet ref={place} size={18} width={128} x={-164} y={38} />
        <Name ref={name} size={29} width={310} x={-92} y={124} align="left" />
        <Fact text="102214" valueRef={level} x={-92} y={66} width={110} />
        <Fact text="102480" valueRef={power} x={40} y={66} width={170} />
        <EnergyStrip name="type_my" strip={own} bar={ownEnergy} />
        <EnergyStrip name="type_enemy" strip={enemy} bar={energy} />
        <Inset name="type_alliance" ref={ally} width={432} height={52} y={-6} active={false}>
          <Value text="city_of_ally" color="good" size={22} width={400} />
        </Inset>
        <Line ref={buttons} name="BtnLayout" y={-104}>
          {ACTIONS.map(([name, icon, text, color, handler]) => (
            <TileAction
              name={name}
              icon={icon}
              text={text}
              color={color}
              onClick={on(WorldMapCityComponent, handler)}
              active={false}
            />
          ))}
        </Line>
        <TileTools onShare={on(WorldMapCityComponent, 'chatLinkShareClick')} favoriteRef={favorite} />
      </TileCard>
    </TilePopup>
  )
})
