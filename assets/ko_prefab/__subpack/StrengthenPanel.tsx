/*
 * Lays out the mining screen: a cave with two animated miners on top, a list of finds below it,
 * and buttons to craft and to start. It builds the animation clips in code and hands nodes, labels
 * and animations to StrengthenPanel, which also receives the button clicks. Clip tracks reach
 * their targets by node name, so the clips and the Miner layout must agree.
 */
import {
  Box,
  FILL,
  IconButton,
  Line,
  LongList,
  Paper,
  Picture,
  Ribbon,
  Snug,
  TextButton,
  Timer,
  Title,
} from '#/assets/kit'
import { Thing } from '#/assets/kit/things'
import Cell from '#/assets/ko_prefab/item/PropItem'
import {
  Animation,
  AnimationClip,
  backOut,
  instantiate,
  Label,
  Node,
  on,
  picture,
  prefab,
  type Ref,
  ref,
} from '@/engine'
import { StrengthenPanel } from '@/features/mining/run/StrengthenPanel'
import { PropItem } from '@/ui/items'
import { EntryList } from '@/ui/lists'

/**
 * The paper below starts at 420 + 34 = 454. Its ribbon sticks out 24 above it, at 430, and so
 * stays 10 clear of the cave.
 */
const CAVE_HEIGHT = 420
const LOOP = { loop: true }

/**
 * Turns short pose names into pictures: 'hit_1' becomes mining/miner_hit_1. Repeating a name holds
 * that pose for one more frame.
 */
const poses = (...names: string[]) => names.map(name => picture(`mining/miner_${name}`))
/**
 * One key at time 0 keeps the dream picture invisible for the whole clip. Without it, a miner who
 * leaves the sleep clip halfway could keep a half-faded dream.
 */
const AWAKE = { opacity: { 0: 0 } }

/**
 * The tracks "body" and "dream" are the names of the two Pictures in Miner. Every clip sets the
 * body's angle and scaleY, so the lean of the sleep clip doesn't carry over into work. Three
 * frames at 5 a second make a 0.6 second blow; speed 0.85 stretches it to about 0.71, so the two
 * miners drift out of step. The sleep clip ends on the values it starts with, except for the
 * dream's height, whose jump back from 215 to 170 falls where its opacity is 0.
 */
const clips = (speed: number) => [
  new AnimationClip(
    'strengthenwork',
    {
      body: { frames: poses('hit_1', 'hit_1', 'hit_2'), frameRate: 5, angle: { 0: 0 }, scaleY: { 0: 1 } },
      dream: AWAKE,
    },
    { ...LOOP, speed },
  ),
  new AnimationClip(
    'strengthenidle',
    { body: { frames: poses('stand'), angle: { 0: 0 }, scaleY: { 0: 1, 0.9: 1.03, 1.8: 1 } }, dream: AWAKE },
    LOOP,
  ),
  new AnimationClip(
    'strengthensleep',
    {
      body: { frames: poses('stand'), angle: { 0: 6, 1.3: 12, 2.6: 6 }, scaleY: { 0: 0.96 } },
      dream: { y: { 0: 170, 2.6: 215 }, opacity: { 0: 0, 0.6: 255, 2: 255, 2.6: 0 } },
    },
    LOOP,
  ),
]

/** A find jumps out of the tunnel, stays for a moment, and drops towards the list. */
const found = new AnimationClip('found', {
  '': {
    scale: { 0: 0, 0.4: [1, backOut], 1.6: 1, 2: 0 },
    y: { 0: -20, 0.4: 50, 1.6: 60, 2: -200 },
  },
})

/** `way` is 1 for the miner on the left and -1 for the one on the right; each faces his wall. */
const Miner = ({ way, ref: miner }: { way: 1 | -1; ref: Ref<Animation> }) => (
  <Box name="miner" ref={miner} x={-way * 118} y={-146}>
    <Animation clips={clips(way > 0 ? 1 : 0.85)} />
    <Picture name="body" of="mining/miner_stand" anchorY={0.12} scaleX={way} />
    <Picture name="dream" of="mining/dream" x={way * 30} opacity={0} />
  </Box>
)

export default prefab(() => {
  // The start button is written without a text; its label goes to the panel as startLabel.
  const [time, start, list, find] = [ref(Label), ref(Label), ref(EntryList), ref(PropItem)]
  // The working line and the idle title both lie at the top of the cave and both start inactive,
  // so neither shows until it is switched on.
  const [working, idle, collect] = [ref(Node), ref(Node), ref(Node)]
  // These refs ask for the Animation but are set on the Box around it, which is also the node that
  // the clip's tracks start from.
  const [left, right, reveal] = [ref(Animation), ref(Animation), ref(Animation)]
  return (
    <Box name="StrengthenPanel" {...FILL}>
      <StrengthenPanel
        timeLabel={time}
        startLabel={start}
        ingNode={working}
        idleNode={idle}
        getBtn={collect}
        list={list}
        army1={left}
        army2={right}
        aniItemNode={reveal}
        aniItem={find}
      />
      <Picture name="cave" of="mining/cave" top={0} width={578} height={CAVE_HEIGHT}>
        <Miner ref={left} way={1} />
        <Miner ref={right} way={-1} />
        <Line name="working" ref={working} top={16} height={40} x={-28} gap={14} active={false}>
          <Snug text="mining_time_left" size={24} width={300} />
          <Timer textRef={time} />
        </Line>
        <Title name="idle" ref={idle} text="mining_idle" size={26} width={400} top={18} active={false} />
        <IconButton
          name="chances"
          icon="info"
          color="cream"
          right={14}
          top={12}
          onClick={on(StrengthenPanel, 'onProbabilityClick')}
        />
        <Box name="find" ref={reveal} active={false}>
          <Animation defaultClip={found} />
          <Thing ref={find} />
        </Box>
      </Picture>
      <Paper top={CAVE_HEIGHT + 34} width={578} bottom={98}>
        <Ribbon text="mining_finds" width={320} top={-24} />
        <LongList
          ref={list}
          width={480}
          top={48}
          bottom={92}
          columns={4}
          gap={20}
          empty="mining_nothing_yet"
          emptyIcon="pickaxe"
        >
          {instantiate(Cell)}
        </LongList>
        <TextButton
          name="collect"
          ref={collect}
          text="mining_collect"
          width={260}
          bottom={20}
          onClick={on(StrengthenPanel, 'GetReward')}
        />
      </Paper>
      <TextButton
        name="recipes"
        text="mining_craft"
        icon="hammer"
        color="blue"
        size="l"
        width={262}
        x={-155}
        bottom={4}
        onClick={on(StrengthenPanel, 'OpenStrengthenList')}
      />
      <TextButton
        name="start"
        ref={start}
        size="l"
        width={296}
        x={138}
        bottom={4}
        onClick={on(StrengthenPanel, 'StartStrengthen')}
      />
    </Box>
  )
})
