/*
 * Lays out the main screen and connects three parties that work on it. `MainUI` gets the counters
 * and the outer nodes, `MainSlots` gets the containers that features fill, and `TutorialNotices`
 * reaches those containers through the same `slots` ref. Most side containers sit inside an outer
 * node, so a whole side can be moved or hidden without touching what features put there.
 */
import { Box, Column, FILL, Line, Picture, Snug } from '#/assets/kit'
import { bound, footButton, roundButton, TopBar } from '#/assets/kit/hud'
import { TutorialNotices } from '#/assets/kit/tutorial/notices'
import { BlockInput, Node, picture, prefab, ref, SizeMode, Sprite, SpriteType } from '@/engine'
import { MainUI } from '@/features/hud/main/MainUI'
import { FOOT_OVERHANG, FootBar } from '@/features/hud/slots/FootBar'
import { MainSlots } from '@/features/hud/slots/MainSlots'

/** The counters, and empty slots: features fill those through `addToMainScreen`. */
export default prefab(() => {
  // One set of refs serves `MainUI`, the top bar and the nodes below. A second call would give
  // refs that are attached to nothing here.
  const ui = bound()
  const slots = ref(MainSlots)
  // `ground` is the bar's background, which `FootBar` receives. It starts `FOOT_OVERHANG` to the
  // left of the 640 wide bar's edge at -320.
  const [footBar, ground] = [ref(FootBar), ref(Node)]
  // Spread into `MainSlots` as props, so the keys are its property names. `quest` reuses the ref
  // from `ui`, because `MainUI` and `MainSlots` both work on that one node.
  const slot = {
    foot: ref(Node),
    offers: ref(Node),
    right: ref(Node),
    lowerRight: ref(Node),
    left: ref(Node),
    top: ref(Node),
    quest: ui.QuestNode,
    chat: ref(Node),
    screen: ref(Node),
  }
  // The lower right column lines up with those on the rail: 253 + 21 and 266 + 8 both give 274.
  // `BlockInput` on the rail and on the foot bar keeps taps there from reaching what lies beneath.
  return (
    <Box name="MainUI" ref={slot.screen} {...FILL}>
      <MainSlots ref={slots} {...slot} footBar={footBar} footButton={footButton} roundButton={roundButton} />
      <MainUI {...ui} slots={slots} />
      <Box name="ChatNode" ref={slot.chat} bottom={112} left={0} right={0} aboveHomeLine={true} />
      <Box
        name="QuestNode"
        ref={slot.quest}
        bottom={156}
        left={16}
        width={332}
        height={92}
        aboveHomeLine={true}
      />
      <Box name="leftIconsNode" ref={ui.leftIconsNode} x={-319} top={132}>
        <Column name="all" ref={slot.left} x={47} anchorY={1} gap={0} width={84} />
      </Box>
      <Column
        name="rightIconsNode"
        ref={ui.rightIconsNode}
        x={266}
        top={124}
        anchorX={0.25}
        anchorY={1}
        gap={0}
        width={152}
      >
        <Sprite spriteFrame={picture('kit/side_rail')} type={SpriteType.Sliced} sizeMode={SizeMode.Custom} />
        <BlockInput />
        <Column name="Layout_Right2" ref={slot.offers} x={8} gap={0} width={84} />
        <Column name="Layout_Right" ref={slot.right} x={8} gap={0} width={84} />
      </Column>
      <Box
        name="rightBottomIconsNode"
        ref={ui.rightBottomIconsNode}
        x={253}
        bottom={156}
        aboveHomeLine={true}
      >
        <Column name="all" ref={slot.lowerRight} x={21} anchorY={0} gap={0} width={84} />
      </Box>
      <Box name="Bottom" ref={slot.foot} bottom={0} width={640} height={100} aboveHomeLine={true}>
        <FootBar ref={footBar} ground={ground} />
        <Picture ref={ground} of="kit/foot_bar" name="ground" x={-320 - FOOT_OVERHANG} anchorX={0} top={0}>
          <BlockInput />
        </Picture>
      </Box>
      {/* Beside the side rail: the list of marches fills the left half of the world map's top. */}
      <Box name="UIAlert" ref={ui.UIAlert} top={132} right={84} height={56} active={false}>
        <Line gap={4} anchorX={1}>
          <Picture of="missile" size={52} />
          <Snug text="main_attack" size={30} color="news" />
        </Line>
      </Box>
      <TutorialNotices slots={slots} />
      <TopBar ui={ui} badges={slot.top} />
    </Box>
  )
})
