/*
 * Builds the quest bubble of the main screen. One component holds refs to all its changing parts
 * and receives the taps. The bubble stacks a quest row, a quest icon, a chapter layer and a guide
 * layer, each with its own button and handler. Later layers lie over earlier ones, so which nodes
 * are active decides what a tap does.
 */
import { Body, Box, CountBadge, Picture } from '#/assets/kit'
import { pulse, ring } from '#/assets/motion/clips'
import { Animation, Button, Color, Label, Node, on, prefab, ref } from '@/engine'
import { QuestNode } from '@/features/quests/hud/QuestNode'

/**
 * The row, its gold plate, the chapter layer and the guide layer all take this size, so they cover
 * one another exactly.
 */
const SIZE = { width: 332, height: 84 }
/**
 * The chapter pictures take both values. The quest icon takes only the size, since its box already
 * stands at this x.
 */
const ICON = { x: -126, size: 62 }
/** The bubble is too pale for a white one. */
const GLINT = Color.fromHex('ffa51f')

export default prefab(() => {
  // The gold plate comes before the text in the tree, so it lies under the words when shown. The
  // spark and the check mark share the corner at 152, 32.
  const [body, text, plate, lit, mark, shine] = [
    ref(Node),
    ref(Label),
    ref(Node),
    ref(Node),
    ref(Node),
    ref(Node),
  ]
  const [red, count, icon, guided] = [ref(Node), ref(Label), ref(Node), ref(Node)]
  // Plain and gift are the map and the chest of the chapter layer, drawn in the same spot.
  const [chapter, plain, gift] = [ref(Node), ref(Node), ref(Node)]
  return (
    <Box {...SIZE}>
      <QuestNode
        body={body}
        questDesc={text}
        questDescNode={plate}
        questCompleteBg={lit}
        completeNode={mark}
        effectNode={shine}
        redPoint={red}
        redCount={count}
        chapterNode={chapter}
        chapterNormal={plain}
        chapterRecived={gift}
        questIcon={icon}
        taskGuideNode={guided}
      />
      <Box name="bubble" ref={body} {...SIZE}>
        <Picture name="questDesc" ref={plate} of="kit/row" {...SIZE}>
          <Button clickEvents={[on(QuestNode, 'CompleteTask')]} />
          <Picture ref={lit} of="kit/row_gold" {...SIZE} />
          <Picture ref={shine} of="effect/spark" size={34} x={152} y={32} tint={GLINT}>
            <Animation defaultClip={pulse('shine')} playOnLoad={true} />
          </Picture>
          <Body ref={text} size={21} smallest={15} x={-88} y={2} width={236} height={64} align="left" />
          <Picture ref={mark} of="check" size={40} x={152} y={32}>
            <Animation defaultClip={ring('ring')} playOnLoad={true} />
          </Picture>
        </Picture>
        <Box name="questList" ref={icon} x={ICON.x} width={80} height={SIZE.height}>
          <Button clickEvents={[on(QuestNode, 'ShowHideQuestDesc')]} />
          <Picture of="tasks" size={ICON.size} y={3} />
          <CountBadge ref={red} textRef={count} x={-22} y={34} />
        </Box>
        <Box name="chapterNode" ref={chapter} {...SIZE}>
          <Button clickEvents={[on(QuestNode, 'openChapterTask')]} />
          <Picture ref={plain} of="map" {...ICON} y={3} />
          <Picture ref={gift} of="chest" {...ICON} y={3} />
        </Box>
        <Box name="taskGuideNode" ref={guided} {...SIZE} active={false}>
          <Button clickEvents={[on(QuestNode, 'GuideCompleteTask')]} />
        </Box>
      </Box>
    </Box>
  )
})
