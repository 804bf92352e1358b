/*
 * Builds the coin tree dialog: a tree that shakes and rains coins, a multiplier shown on two digit
 * drums, a progress bar and the buttons that trigger a shake. CoinTreeComponent holds the refs and
 * receives the clicks, and hands over the rolling digits to MultiplierDrums, which it reaches
 * through a ref of its own. The coins, drums, bar and shake buttons live in one node that can be
 * hidden as a unit, while the tree and the rules text stay outside it.
 */
import {
  Body,
  Box,
  Dialog,
  Inset,
  Line,
  NewTag,
  Picture,
  PriceButton,
  Progress,
  Quiet,
  Snug,
  TextButton,
  Title,
} from '#/assets/kit'
import { Figure } from '#/assets/kit/coins'
import { pop } from '#/assets/motion/clips'
import {
  Animation,
  AnimationClip,
  Label,
  Node,
  on,
  ParticleSystem,
  ProgressBar,
  picture,
  prefab,
  ref,
} from '@/engine'
import { CoinTreeComponent } from '@/features/coins/tree/CoinTreeComponent'
import { MultiplierDrums } from '@/features/coins/tree/MultiplierDrums'
import { KeyButton } from '@/ui/controls'

/**
 * A swing that dies away: 8, -7, 5, -3 and back to 0 at 0.55. Starting and ending at angle 0
 * leaves the tree upright, so the clip can be played again without a jump.
 */
const SHAKE = new AnimationClip('shake', {
  '': { angle: { 0: 0, 0.08: 8, 0.2: -7, 0.32: 5, 0.44: -3, 0.55: 0 } },
})

export default prefab(() => {
  // Six refs of the same type, so the compiler won't notice if two are swapped in the wiring
  // below. The names differ from the properties they feed: luck goes to progressLabel and fill to
  // valueLabel.
  const [coins, luck, free, price, times, fill] = [
    ref(Label),
    ref(Label),
    ref(Label),
    ref(Label),
    ref(Label),
    ref(Label),
  ]
  // One map draws both digits at x = 72 * i - 22, so tens lands at -22 and units at 50, right of
  // the cross at -84. result starts inactive at x -266 inside a box at 136, which puts it at -130,
  // the x of the tree.
  const [tens, units, result] = [ref(Label), ref(Label), ref(Label)]
  // The rain has playOnLoad off and waits for CoinTreeComponent to start it. At a rate of 40 for
  // 0.7 a burst yields about 28 coins, under the total of 30, so raising the rate or the duration
  // needs a higher total.
  const [shaking, popping, rain] = [ref(Animation), ref(Animation), ref(ParticleSystem)]
  // The drums ref is attached to the Box that contains the MultiplierDrums component, not to the
  // component's own element.
  const [drums, bar, freeButton, goldButton] = [
    ref(MultiplierDrums),
    ref(ProgressBar),
    ref(KeyButton),
    ref(KeyButton),
  ]
  // max and build sit in the same line as the fill value. open wraps the playable part and is
  // passed on as nomalNode.
  const [max, build, open] = [ref(Node), ref(Node), ref(Node)]
  // Spread into the free and the gold button alike, so both lie at the same place and call
  // getCoinClick. The handler can't tell from its name which was pressed, and the component has to
  // show one of the two.
  const shake = { width: 300, y: -328, onClick: on(CoinTreeComponent, 'getCoinClick') }
  return (
    <Dialog name="prefabCoinTree" title="coin_tree_002" width={590} height={880}>
      <CoinTreeComponent
        treeMotion={shaking}
        treeParticle={rain}
        drums={drums}
        coinBaseValue={coins}
        progressBar={bar}
        progressLabel={luck}
        freeBtn={freeButton}
        freeLabel={free}
        costGoldBtn={goldButton}
        goldValueLabel={price}
        timesLabels={times}
        valueLabel={fill}
        maxNode={max}
        buildNode={build}
        nomalNode={open}
      />
      <Picture of="kit/glow" size={340} x={-130} y={240} />
      <Picture name="tree" of="image/building/building_yaoqianshu" size={260} x={-130} y={240}>
        <Animation ref={shaking} defaultClip={SHAKE} />
      </Picture>
      <Box x={-130} y={290}>
        <ParticleSystem
          ref={rain}
          playOnLoad={false}
          spriteFrame={picture('effect/coin_1')}
          settings={{
            duration: 0.7,
            total: 30,
            rate: 40,
            life: [0.8, 0.1],
            x: [0, 80],
            angle: [90, 60],
            speed: [220, 90],
            gravityY: -900,
            startSize: [34, 6],
            endSize: 26,
            spin: [0, 240],
          }}
        />
      </Box>
      <Inset width={520} height={180} y={-2}>
        <Line y={62} gap={12}>
          <Snug text="coin_tree_houses" size={23} width={300} color="plain" outline={0} />
          <Snug name="fill" ref={fill} size={30} width={110} />
          <NewTag ref={max} text="coin_tree_max" />
          <TextButton
            name="buildHouses"
            ref={build}
            size="s"
            text="main_build"
            color="blue"
            onClick={on(CoinTreeComponent, 'onBuildClick')}
          />
        </Line>
        <Body
          text="coin_tree_rules"
          size={19}
          smallest={14}
          color="quiet"
          width={490}
          height={118}
          y={-22}
          align="left"
          left={16}
        />
      </Inset>
      <Box name="open" ref={open}>
        <Quiet text="coin_tree_003" width={240} x={136} y={340} />
        <Line x={136} y={298}>
          <Picture of="coin" size={46} />
          <Snug name="coins" ref={coins} size={34} width={180} />
        </Line>
        <Box ref={drums} x={136} y={200}>
          <MultiplierDrums
            mutipleLeftLabel={tens}
            mutipleRightLabel={units}
            result={result}
            resultMotion={popping}
          />
          <Picture of="cross" size={40} x={-84} />
          {[tens, units].map((digit, i) => (
            <Picture of="kit/number" width={66} height={88} x={72 * i - 22}>
              <Title name="digit" ref={digit} size={58} width={60} y={2} />
            </Picture>
          ))}
          <Title name="result" ref={result} size={96} width={260} x={-266} y={30} active={false}>
            <Animation ref={popping} defaultClip={pop('result')} />
          </Title>
        </Box>
        <Figure before="coin_tree_004" value={10} after="coin_tree_007" y={-140} />
        <Progress ref={bar} textRef={luck} color="yellow" onPaper={true} width={460} y={-184} />
        <Quiet name="times" ref={times} size={22} y={-256} />
        <PriceButton name="shake" ref={freeButton} text="102370" priceRef={free} {...shake} />
        <PriceButton
          name="shakeForGold"
          ref={goldButton}
          text="coin_tree_005"
          icon="gold"
          priceRef={price}
          {...shake}
        />
      </Box>
    </Dialog>
  )
})
