/*
 * Lays out the pointing hand and the speaker's notice, and hands their refs to two components.
 * `MainHints` gets the hand and the main screen's slots; `TutorialNotice` gets the busts, the
 * words and the tap area. A tap on that area comes back to `TutorialNotice` through
 * `getNpcCoinOverClick`.
 */
import { Button, Label, Node, on, type Ref, RichText, ref, Skeleton } from '@/engine'
import type { MainSlots } from '@/features/hud/slots/MainSlots'
import { MainHints } from '@/features/hud/tutorial/MainHints'
import { TutorialNotice } from '@/features/hud/tutorial/TutorialNotice'
import { Box } from '../Box'
import { Bubble } from '../messages'
import { Hand, TapMark } from './hands'

/** The busts are cut off below, so they reach past the edge of the screen. */
const PORTRAIT = { x: -212, y: -6, scale: 0.5 }

/** What the tutorial shows on the main screen. The origin is the middle of the screen's lower edge. */
export function TutorialNotices({ slots }: { slots: Ref<MainSlots> }): Node {
  // `tapArea` starts inactive inside the inactive `notice`, so it needs both switched on before it
  // takes a tap. It is the notice's last child and reaches from y 0 to 280, over the bubble and
  // the mark.
  const [notice, tapArea, mark, hand] = [ref(Node), ref(Node), ref(Node), ref(Node)]
  // Both busts share one place, the enemy 15 lower at y -21. His ref is to the `Skeleton`, while
  // `active={false}` sits on the node that holds it.
  const [adviser, enemy, words, speaker] = [ref(Skeleton), ref(Skeleton), ref(RichText), ref(Label)]
  return (
    <Box name="tutorial" bottom={0} zIndex={100}>
      <MainHints slots={slots} GuideHandNode={hand} />
      <TutorialNotice
        GuideNpcNode={notice}
        npcNode={adviser}
        evilProfessor={enemy}
        words={words}
        speaker={speaker}
        npcCoinClickNode={tapArea}
        tapMark={mark}
      />
      <Hand name="GuideHandNode" ref={hand} x={-140} bottom={200} aboveHomeLine={true} />
      <Node name="GuideNpcNode" ref={notice} active={false}>
        <Node name="NpcLeft" {...PORTRAIT}>
          <Skeleton ref={adviser} />
        </Node>
        <Node name="evilProfessor" {...PORTRAIT} y={PORTRAIT.y - 15} active={false}>
          <Skeleton ref={enemy} defaultAnimation="duihua" />
        </Node>
        <Bubble
          name="ContentBG"
          tail="left"
          rich={true}
          size={26}
          width={400}
          x={104}
          y={200}
          titleRef={speaker}
          textRef={words}
        />
        <TapMark ref={mark} x={272} y={168} />
        <Node name="npcCoinClickNode" ref={tapArea} width={640} height={280} anchorY={0} active={false}>
          <Button clickEvents={[on(TutorialNotice, 'getNpcCoinOverClick')]} />
        </Node>
      </Node>
    </Box>
  )
}
