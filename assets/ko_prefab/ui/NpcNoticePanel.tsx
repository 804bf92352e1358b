/*
 * Offers two versions of a speech at the lower edge: the enemy on the left, or a friend on the
 * right. NpcNoticePanel receives both stages with their labels and figures. The enemy's title is
 * fixed, while the friend's title and words are both filled through refs.
 */
import { Box, Bubble, FILL, Picture, Veil } from '#/assets/kit'
import { TapMark } from '#/assets/kit/tutorial/hands'
import { pop } from '#/assets/motion/clips'
import baron from '#/assets/new_guide/ydy'
import { Animation, Label, Node, prefab, ref, Skeleton } from '@/engine'
import { NpcNoticePanel } from '@/features/tutorial/dialogs/NpcNoticePanel'

/** They stand at the lower edge of the screen. */
const SPEAKER = { scale: 0.74, y: -210 }
/**
 * The stage is 420 high and touches the lower edge, so a speaker's y of -210, half that height, is
 * exactly the bottom of the screen. Change the two together.
 */
const STAGE = { width: 640, height: 420, bottom: 0 }
const WORDS = { width: 336, size: 26, y: 66 }

export default prefab(() => {
  const [back, center, right] = [ref(Node), ref(Node), ref(Node)]
  const [threat, line, name] = [ref(Label), ref(Label), ref(Label)]
  // The adviser's skeleton and the hero's picture stand at the same spot on the friend's stage and
  // would overlap if both were shown. The adviser has no skeleton data here.
  const [enemy, adviser, hero] = [ref(Skeleton), ref(Skeleton), ref(Node)]
  return (
    <Box name="NpcNoticePanel" {...FILL}>
      <NpcNoticePanel
        backNode={back}
        centerNode={center}
        rightNode={right}
        context2Label={threat}
        context3Label={line}
        rightName={name}
        enemyAniNode={enemy}
        npcAniNode={adviser}
        heroNode={hero}
      />
      <Veil ref={back} opacity={140} />
      <Box ref={center} name="enemy" {...STAGE}>
        <Node name="baron" {...SPEAKER} x={-160}>
          <Skeleton ref={enemy} skeletonData={baron} defaultAnimation="duihua" />
        </Node>
        <Bubble tail="left" {...WORDS} x={136} title="guide_10002" textRef={threat}>
          <Animation clips={[pop('dialog')]} />
        </Bubble>
        <TapMark x={272} y={34} />
      </Box>
      <Box ref={right} name="friend" {...STAGE}>
        <Node name="adviser" {...SPEAKER} x={160}>
          <Skeleton ref={adviser} />
        </Node>
        <Picture ref={hero} name="hero" of="story/engineer" {...SPEAKER} anchorY={0} x={160} />
        <Bubble tail="right" {...WORDS} x={-136} titleRef={name} textRef={line}>
          <Animation clips={[pop('dialog2')]} />
        </Bubble>
        <TapMark y={34} />
      </Box>
    </Box>
  )
})
