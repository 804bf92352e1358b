/*
 * Builds a locked area of the home map, as a diamond on the ground with signs above it.
 * `UnLockTile` is given the components for fences, price, war and hints, and each of these works
 * on its own nodes. Price covers the sign and the panel with the unlock buttons, war covers the
 * monster, its progress bar and the alarm, and hints cover the bubble and the target mark. A tap
 * on either unlock button goes to `TilePrice`.
 */
import { Body, Line, Picture, PriceButton, Progress, Snug, TextButton, Title, Value } from '#/assets/kit'
import { Preview } from '#/assets/kit/hud'
import { pulse, ring } from '#/assets/motion/clips'
import { sparks } from '#/assets/motion/particles'
import { VirtualLayer, VirtualNode, VirtualNodeLayer } from '@/display/map'
import {
  Animation,
  Button,
  Label,
  Node,
  on,
  ParticleSystem,
  PriceTag,
  ProgressBar,
  prefab,
  ref,
  Sprite,
} from '@/engine'
import { TileFences } from '@/features/home/areas/TileFences'
import { TileHints } from '@/features/home/areas/TileHints'
import { SIGNS_DEPTH, TilePrice } from '@/features/home/areas/TilePrice'
import { TileWar } from '@/features/home/areas/TileWar'
import { UnLockTile } from '@/features/home/areas/UnLockTile'
import { KeyButton } from '@/ui/controls'

/**
 * The box around the diamond, which is also the size of the root node.
 */
const AREA = { width: 544, height: 392 }
/** A square that lies on the ground, as large as the area. */
const SQUARE = AREA.width / Math.SQRT2
/**
 * Flattens the ground, here to about 0.72. The square's side is 544 / √2, about 385, so turned by
 * 45 degrees it measures 544 across and 544 high. `BG` then squeezes the height to 392, and the
 * tap area fills the diamond inscribed in `AREA`. The squeeze has to be on the parent, because it
 * must act after the turn.
 */
const SLANT = AREA.height / AREA.width

export default prefab(() => {
  // Made before the elements, so that `UnLockTile` and `TileHints` can refer to each other. The
  // other three get no ref back to the tile.
  const [tile, fences, price, war, hints] = [
    ref(UnLockTile),
    ref(TileFences),
    ref(TilePrice),
    ref(TileWar),
    ref(TileHints),
  ]
  // `sign` is active from the start and `panel` is not. `button` has no picture; it gives the tap
  // area its size and shape.
  const [cover, button, panel, sign, coin] = [ref(Node), ref(Node), ref(Node), ref(Node), ref(Node)]
  // `waving` is the sign's swing. Unlike the alarm's clip it does not ask to play on load.
  const [board, waving] = [ref(Sprite), ref(Animation)]
  // Mind the names: `coins`, the price on the button, is bound as `gold2Label`, while `gold` is
  // bound as `goldLabel`. `goldNode` is a child of the pay button, so it disappears whenever that
  // button is hidden.
  const [signText, level, coins, gold, goldNode] = [ref(Label), ref(Label), ref(Label), ref(Label), ref(Node)]
  // Both buttons have the same place, width and handler, and neither starts hidden, so with both
  // active one covers the other.
  const [pay, free] = [ref(KeyButton), ref(KeyButton)]
  // `light`, `enemy` and `burst` are inside `camp` and show only while it is active; `light` must
  // be switched on as well. `alarm` is outside it, among the signs, and has its own switch.
  const [camp, enemy, light, alarm, burst] = [ref(Node), ref(Node), ref(Node), ref(Node), ref(ParticleSystem)]
  // The bar and the text on it. They too are outside `camp`, so hiding the monster leaves them as
  // they are.
  const [stages, stage] = [ref(ProgressBar), ref(Label)]
  // `find` and `words` are inside `bubble`. `task` is a separate mark on the ground, which can
  // show without the bubble.
  const [bubble, find, words, task] = [ref(Node), ref(Sprite), ref(Label), ref(Node)]
  // `over` and `hint` are on the same virtual layer and differ in `zIndex`, which decides whether
  // they come before or behind the marks of buildings. The panel's own `Button` has a
  // `pressedScale` of 1, so the panel doesn't shrink under a finger.
  return (
    <Node name="UnlockTile" {...AREA}>
      <VirtualNode />
      <UnLockTile
        ref={tile}
        blackNode={cover}
        UnLockButtonNode={button}
        fences={fences}
        price={price}
        war={war}
        hints={hints}
      />
      <TilePrice
        ref={price}
        sign={sign}
        signText={signText}
        signCoin={coin}
        board={board}
        waving={waving}
        centerNode={panel}
        levelLabel={level}
        gold2Label={coins}
        goldNode={goldNode}
        goldLabel={gold}
        unlockcoinBtn={pay}
        unlockFreeBtn={free}
      />
      <TileWar
        ref={war}
        monsterNode={camp}
        monsterContainer={enemy}
        monsterRed={light}
        process={stages}
        monsterLabel={stage}
        warnningNode={alarm}
        sparks={burst}
      />
      <TileHints
        ref={hints}
        tile={tile}
        tipAniNode={bubble}
        tipBuildNode={find}
        tipBuildLabel={words}
        tipTaskEffNode={task}
      />

      <Node ref={cover} name="blackNode" />
      <Node name="fences">
        <TileFences ref={fences} />
      </Node>
      <Node ref={camp} name="monsterNode" active={false}>
        <Picture ref={light} name="monsterRed" of="effect/glow_red" scale={2.4} active={false} />
        <Node ref={enemy} name="monsterContainer" />
        <Node name="sparks" y={30}>
          <ParticleSystem ref={burst} settings={sparks} playOnLoad={false} />
        </Node>
      </Node>
      <Picture ref={task} name="tipTaskEffNode" of="effect/target" size={220} active={false}>
        <Animation defaultClip={pulse('task')} playOnLoad={true} />
      </Picture>
      <Node name="BG" scaleY={SLANT}>
        <Node ref={button} name="Btn" width={SQUARE} height={SQUARE} angle={45} />
      </Node>

      <Node name="over" zIndex={SIGNS_DEPTH}>
        <VirtualNodeLayer layer={VirtualLayer.BuildUI} fades={true} />
        <Node ref={sign} name="sign" width={180} height={110} anchorY={0}>
          <Animation ref={waving} defaultClip={ring('sign')} />
          <Picture ref={board} of="home/price_sign" y={44} />
          <Line gap={4} x={16} y={64}>
            <Picture ref={coin} of="coin" size={32} />
            <Snug ref={signText} size={25} color="plain" outline={0} width={92} />
          </Line>
        </Node>
        <Progress
          ref={stages}
          name="process"
          color="red"
          width={150}
          textRef={stage}
          y={110}
          active={false}
        />
        <Node ref={alarm} name="warnningNode" y={90} active={false}>
          <Picture of="kit/harvest" scale={1.3}>
            <Animation defaultClip={ring('alarm')} playOnLoad={true} />
            <Title text="!" size={44} width={40} y={9} />
          </Picture>
        </Node>
        <Picture
          ref={panel}
          name="centerNode"
          of="kit/bubble_down"
          width={330}
          height={172}
          x={112}
          y={106}
          active={false}
        >
          <Button pressedScale={1} />
          <Value ref={level} size={22} width={300} y={50} />
          <PriceButton
            ref={pay}
            text="area_unlock"
            icon="coin"
            priceRef={coins}
            width={270}
            y={-12}
            onClick={on(TilePrice, 'SureUnLockArea')}
          >
            <Line ref={goldNode} gap={4} x={90} y={-44} active={false}>
              <Picture of="gold" size={34} />
              <Snug ref={gold} size={24} width={70}>
                <PriceTag />
              </Snug>
            </Line>
          </PriceButton>
          <TextButton
            ref={free}
            text="area_free"
            size="l"
            width={270}
            y={-12}
            onClick={on(TilePrice, 'SureUnLockArea')}
          />
        </Picture>
      </Node>

      {/* In front of the buildings' marks, unlike the sign. */}
      <Node name="hint" zIndex={1}>
        <VirtualNodeLayer layer={VirtualLayer.BuildUI} fades={true} />
        <Picture
          ref={bubble}
          name="tipAniNode"
          of="kit/bubble_down"
          width={300}
          height={170}
          y={170}
          active={false}
        >
          <Preview ref={find} size={84} y={38} />
          <Body ref={words} width={264} height={52} size={20} y={-28} />
        </Picture>
      </Node>
    </Node>
  )
})
