/*
 * Lays out the popup for a resource tile as four cards: for a tile that is free, the player's own,
 * a friend's or an enemy's. Layout gives each card the same frame, with the resource row on top,
 * the card's own children below it and the share and detail buttons. Refs are made first and given
 * both to the nodes and to WorldResourcePopup, so the class can reach what the layout builds;
 * clicks go back to it by method name. Every card starts inactive, so a card has to be switched on
 * before it shows.
 */
import {
  Box,
  Head,
  IconButton,
  Inset,
  Line,
  Name,
  Picture,
  Progress,
  Quiet,
  TextButton,
  Value,
} from '#/assets/kit'
import { Preview } from '#/assets/kit/hud/Preview'
import { Fact, TileAction, TileCard, TilePopup, TileTools } from '#/assets/kit/tilePopup'
import PropItem from '#/assets/ko_prefab/item/PropItem'
import { Button, Label, Node, on, ProgressBar, prefab, type Ref, ref, Sprite } from '@/engine'
import { WorldResourcePopPlayerItem } from '@/features/world/popups/resource/WorldResourcePopPlayerItem'
import { WorldResourcePopResItem } from '@/features/world/popups/resource/WorldResourcePopResItem'
import { WorldResourcePopup } from '@/features/world/popups/resource/WorldResourcePopup'

/**
 * Each call makes its own refs and its own WorldResourcePopResItem, so the four cards hold four
 * separate rows. Filling the row of one card leaves the other three as they were.
 */
function ResourceRow() {
  const [name, speed, place] = [ref(Label), ref(Label), ref(Label)]
  // hourly is the node of the whole gather_003 line and goes in as speedNode, while speed is just
  // the label for the value in it. Hiding the node takes caption and value away together.
  const [icon, kind, hourly] = [ref(Sprite), ref(Sprite), ref(Node)]
  return (
    <Box name="ResInfoItem" top={20} width={432} height={108}>
      <WorldResourcePopResItem
        nameLabel={name}
        icon={icon}
        smallIcon={kind}
        speedNode={hourly}
        speedLabel={speed}
        posLabel={place}
      />
      <Inset width={108} height={108} x={-164}>
        <Preview ref={icon} size={96} />
        <Picture ref={kind} width={40} height={40} x={42} y={-40} />
      </Inset>
      <Name ref={name} size={29} width={310} x={-92} y={22} align="left" />
      <Quiet ref={place} size={19} width={130} x={-92} y={-15} align="left" />
      <Fact ref={hourly} text="gather_003" valueRef={speed} x={60} y={-28} width={156} />
    </Box>
  )
}

/**
 * Starts at 142, which is 14 below the end of the resource row (20 + 108 = 128), and ends at 142 +
 * 116 = 258. The own and enemy cards place their further parts below that. The free card leaves
 * this row out, so it has no WorldResourcePopPlayerItem to fill.
 */
function HolderRow() {
  const [name, province, alliance] = [ref(Label), ref(Label), ref(Label)]
  // boy and girl stand on the same spot (-120, -36), so no more than one of them should be active
  // at a time.
  const [head, boy, girl] = [ref(Sprite), ref(Node), ref(Node)]
  return (
    <Inset name="PlayerInfoItem" top={142} width={432} height={116}>
      <WorldResourcePopPlayerItem
        nameLabel={name}
        icon={head}
        areaLabel={province}
        allianceLabel={alliance}
        boy={boy}
        girl={girl}
      />
      <Button clickEvents={[on(WorldResourcePopPlayerItem, 'onPlayerInfoClick')]} pressedScale={1} />
      <Head of="headpic/captain" pictureRef={head} x={-158} />
      <Picture ref={boy} of="world/sign_boy" x={-120} y={-36} />
      <Picture ref={girl} of="world/sign_girl" x={-120} y={-36} />
      <Name ref={name} width={296} x={-92} y={32} align="left" />
      <Quiet text="102415" size={19} width={100} x={-92} y={-2} align="left" />
      <Value ref={province} size={21} width={194} x={14} y={-2} align="left" />
      <Quiet text="102725" size={19} width={100} x={-92} y={-32} align="left" />
      <Value ref={alliance} size={21} width={194} x={14} y={-32} align="left" />
    </Inset>
  )
}

/**
 * The caller's ref lands on the TileCard itself, so switching that node takes the row, the
 * children and the tools with it. The height is a fixed number that has to suit the children: on
 * the enemy card the action line begins at 400 - 18 - 108 = 274, which is 16 below the holder row,
 * and the friend card needs just 258 + 26 = 284.
 */
function Layout(look: { name: string; card: Ref<Node>; height: number; children?: unknown }) {
  return (
    <TileCard name={look.name} ref={look.card} height={look.height} active={false}>
      <ResourceRow />
      {look.children}
      <TileTools onShare={on(WorldResourcePopup, 'onShareBtnClick')}>
        <IconButton
          name="detail"
          icon="help"
          color="cream"
          onClick={on(WorldResourcePopup, 'onDetailBtnClick')}
        />
      </TileTools>
    </TileCard>
  )
}

export default prefab(() => {
  const [own, free, friend, enemy] = [ref(Node), ref(Node), ref(Node), ref(Node)]
  // around is given to the class as closeNode and to TilePopup as closeRef, so both speak of one
  // node. finds exists in the free card alone, bar and amount in the own card alone.
  const [around, finds, bar, amount] = [ref(Node), ref(Node), ref(ProgressBar), ref(Label)]
  // The line behind finds is empty in the layout; the class gets it together with the PropItem
  // prefab to put into it.
  const popup = (
    <WorldResourcePopup
      closeNode={around}
      selfPopNode={own}
      nobodyPopNode={free}
      friendPopNode={friend}
      enemyPopNode={enemy}
      PropItemLayout={finds}
      cell={PropItem}
      resProgressBar={bar}
      resProgressLabel={amount}
    />
  )
  // The gather button of the free card and the attack button of the enemy card both call
  // onAttackBtnClick, so a change to that method reaches both cards.
  return (
    <TilePopup name="WorldResourcePopup" popup={popup} closeRef={around} height={400}>
      <Layout name="nobodyPopNode" card={free} height={388}>
        <Quiet text="102720" top={140} width={432} />
        <Inset top={170} width={432} height={104}>
          <Line ref={finds} name="PropItemLayout" scale={0.8} />
        </Inset>
        <TextButton
          name="gather"
          text="107298"
          icon="pickaxe"
          size="l"
          width={270}
          bottom={20}
          onClick={on(WorldResourcePopup, 'onAttackBtnClick')}
        />
      </Layout>
      <Layout name="selfPopNode" card={own} height={432}>
        <HolderRow />
        <Value text="102717" size={21} width={432} top={268} />
        <Progress ref={bar} textRef={amount} onPaper={true} width={432} top={300} />
        <TextButton
          name="recall"
          text="102718"
          color="red"
          bottom={22}
          onClick={on(WorldResourcePopup, 'onReturnBtnClick')}
        />
      </Layout>
      <Layout name="friendPopNode" card={friend} height={284}>
        <HolderRow />
      </Layout>
      <Layout name="enemyPopNode" card={enemy} height={400}>
        <HolderRow />
        <Line bottom={18} height={108}>
          <TileAction
            name="scout"
            icon="binoculars"
            text="102721"
            onClick={on(WorldResourcePopup, 'onBtn_Scout')}
          />
          <TileAction
            name="attack"
            icon="missile"
            text="102535"
            color="red"
            onClick={on(WorldResourcePopup, 'onAttackBtnClick')}
          />
        </Line>
      </Layout>
    </TilePopup>
  )
})
