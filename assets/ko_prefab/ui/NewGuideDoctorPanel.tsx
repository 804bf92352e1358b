/*
 * Shows a story dialogue in which either of two sides can speak from the same sheet. Each side has
 * its own node with a figure, a sheet and a coloured name plate, and the enemy's side starts
 * inactive. The name and the words lie outside both nodes, so NewGuideDoctorPanel fills one pair
 * of texts whichever side is shown.
 */
import { Body, Box, FILL, Paper, Picture, Title, Veil } from '#/assets/kit'
import { TapMark } from '#/assets/kit/tutorial/hands'
import baron from '#/assets/new_guide/ydy'
import { Node, prefab, QuickTaps, RichText, ref, Skeleton } from '@/engine'
import { NewGuideDoctorPanel } from '@/features/tutorial/story/NewGuideDoctorPanel'

/** The speakers stand behind the sheet, whose upper edge is at this height. */
const EDGE = 100

export default prefab(() => {
  // The adviser's skeleton gets neither data nor an animation here, unlike the baron's, so
  // NewGuideDoctorPanel receives its ref. In each side the figure comes before the sheet, which
  // therefore covers everything of it below EDGE.
  const [back, ours, theirs, adviser] = [ref(Node), ref(Node), ref(Node), ref(Skeleton)]
  const [name, words] = [ref(RichText), ref(RichText)]
  return (
    <Box name="NewGuideDoctorPanel" {...FILL}>
      <QuickTaps chain="story" />
      <NewGuideDoctorPanel
        nodeBg={back}
        npcName={name}
        npcChatContent={words}
        npcCampSelf={ours}
        npcCampEnemy={theirs}
        adviser={adviser}
      />
      <Veil ref={back} opacity={40} />
      <Box name="dialog" width={600} height={2 * EDGE} bottom={40}>
        <Node name="ours" ref={ours}>
          <Node name="adviser" x={160} y={EDGE - 30} scale={0.66}>
            <Skeleton ref={adviser} />
          </Node>
          <Paper width={600} height={2 * EDGE} />
          <Picture of="kit/toast_green" width={280} x={-140} y={EDGE} />
        </Node>
        <Node name="theirs" ref={theirs} active={false}>
          <Node name="baron" x={150} y={EDGE - 30} scale={0.74}>
            <Skeleton skeletonData={baron} defaultAnimation="duihua" />
          </Node>
          <Paper width={600} height={2 * EDGE} />
          <Picture of="kit/toast_red" width={280} x={-140} y={EDGE} />
        </Node>
        <Title ref={name} rich={true} width={240} x={-140} y={EDGE + 2} />
        <Body ref={words} rich={true} size={28} width={520} height={130} y={-10} />
        <TapMark right={24} bottom={20} />
      </Box>
    </Box>
  )
})
