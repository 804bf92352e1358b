/*
 * Shows the captain speaking in front of turning rays, with his words on a sheet below.
 * NewGuideNickPanel receives the veil, the figure's skeleton and the text.
 */
import { Body, Box, FILL, Paper, Picture, Veil } from '#/assets/kit'
import { TapMark } from '#/assets/kit/tutorial/hands'
import { turn } from '#/assets/motion/clips'
import { figure, moves } from '#/assets/motion/figures'
import { Animation, Node, picture, prefab, QuickTaps, RichText, ref, Skeleton } from '@/engine'
import { NewGuideNickPanel } from '@/features/tutorial/story/NewGuideNickPanel'

/**
 * Made once when the module loads, so panels built from this prefab share the same figure data.
 * The figure knows two animations, "ready" and "idle"; it starts in "idle", and "ready" is there
 * for whoever holds the skeleton ref.
 */
const captain = figure(picture('story/captain'), { ready: moves.rise, idle: moves.breathe })

export default prefab(() => {
  const [back, hero, words] = [ref(Node), ref(Skeleton), ref(RichText)]
  return (
    <Box name="NewGuideNickPanel" {...FILL}>
      <QuickTaps chain="story" />
      <NewGuideNickPanel nodeBg={back} spAnimation={hero} npcChatContent={words} />
      <Veil ref={back} opacity={150} />
      <Picture of="effect/rays" size={760} y={110}>
        <Animation defaultClip={turn('rays', 24)} playOnLoad={true} />
      </Picture>
      <Node name="captain" y={-120} scale={0.9}>
        <Skeleton ref={hero} skeletonData={captain} defaultAnimation="idle" />
      </Node>
      <Paper width={560} height={190} y={-190}>
        <Body ref={words} rich={true} size={30} width={480} height={140} />
        <TapMark right={24} bottom={20} />
      </Paper>
    </Box>
  )
})
