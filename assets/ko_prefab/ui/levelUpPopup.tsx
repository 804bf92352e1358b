/*
 * Builds the level-up popup: turning rays, the player's head, the old and new level, and a list of
 * what the level brings. The list is made of three stacked columns for backgrounds, texts and
 * icons, which LevelUpPopUpPanel fills. StackedWindow separately receives the veil and the visible
 * parts, so the content and the window's visibility are handled by different components. A press
 * on the large area behind the content closes the popup.
 */
import {
  Body,
  Box,
  Column,
  FILL,
  Head,
  Line,
  Name,
  Picture,
  Ribbon,
  Snug,
  Title,
  Value,
  Veil,
} from '#/assets/kit'
import { Preview } from '#/assets/kit/hud'
import { pop, turn } from '#/assets/motion/clips'
import { Animation, Button, Label, Node, on, prefab, ref, Sprite } from '@/engine'
import { LevelUpPopUpPanel } from '@/features/hud/levelup/LevelUpPopUpPanel'
import { StackedWindow } from '@/ui/frame/StackedWindow'

/** The panel is smaller than the screen of a tablet. */
const BEYOND = { top: -200, bottom: -200, left: -120, right: -120 }
/**
 * One entry per list row, mapped by all three columns so that they have equal counts. Four rows of
 * 92 with three gaps of 10 take 398; a fifth would add 102 and run towards the closing hint at y
 * -350.
 */
const SLOTS = [0, 1, 2, 3]
/**
 * Used by the boxes of all three columns. With the same gap, y and width on each column, row i of
 * the backgrounds, texts and icons falls on the same place.
 */
const ROW = { width: 560, height: 92 }

export default prefab(() => {
  const [face, before, after] = [ref(Sprite), ref(Label), ref(Label)]
  // The panel is given the columns and not their rows, so rows have to be found through the
  // children. Keep the order inside a row: name, text and value in words, and the now and later
  // pictures, which cover each other, in grounds.
  const [grounds, words, icons] = [ref(Node), ref(Node), ref(Node)]
  // rays and news are the parts handed to StackedWindow. The close area isn't among them; it is a
  // sibling placed before them, with pressedScale 1 so that it doesn't shrink when pressed.
  const [veil, rays, news] = [ref(Node), ref(Node), ref(Node)]
  return (
    <Box name="levelUpPopup" {...FILL}>
      <LevelUpPopUpPanel
        sprHead={face}
        lblLevel1={before}
        lblLevel2={after}
        nodeBg={grounds}
        nodeDesc={words}
        nodeIcon={icons}
      />
      <StackedWindow isFeast={true} veil={veil} parts={[rays, news]} />
      <Veil ref={veil} />
      <Box name="close" {...BEYOND}>
        <Button clickEvents={[on(LevelUpPopUpPanel, 'onClickCloseBtn')]} pressedScale={1} />
      </Box>
      <Picture ref={rays} of="kit/rays" scale={1.4} y={230}>
        <Animation defaultClip={turn('rays', 24)} playOnLoad={true} />
      </Picture>
      <Box ref={news} name="all">
        {/* The clip sets the opacity of its own node: on the outer one it would show again what another panel hides. */}
        <Box>
          <Animation defaultClip={pop('appear')} playOnLoad={true} />
          <Ribbon text="levelup_title" brass={true} width={420} scale={1.2} y={350} />
          <Head of="headpic/captain" pictureRef={face} width={130} y={235} />
          <Line gap={14} y={142}>
            <Snug ref={before} size={34} width={130} />
            <Picture of="next" size={44} />
            <Snug ref={after} size={46} width={170} />
          </Line>
          <Column ref={grounds} gap={10} y={-110} width={ROW.width} name="grounds">
            {SLOTS.map(() => (
              <Box {...ROW}>
                <Picture of="kit/row_gold" {...ROW} name="now" />
                <Picture of="kit/row" {...ROW} name="later" />
              </Box>
            ))}
          </Column>
          <Column ref={words} gap={10} y={-110} width={ROW.width} name="words">
            {SLOTS.map(() => (
              <Box {...ROW}>
                <Name x={-170} y={18} width={300} align="left" />
                <Body x={-170} y={-18} width={340} height={27} size={20} smallest={14} align="left" />
                <Value x={225} size={20} width={100} />
              </Box>
            ))}
          </Column>
          <Column ref={icons} gap={10} y={-110} width={ROW.width} name="icons">
            {SLOTS.map(() => (
              <Box {...ROW}>
                <Preview size={78} x={-228} />
              </Box>
            ))}
          </Column>
          <Title text="levelup_close" size={22} width={560} y={-350} />
        </Box>
      </Box>
    </Box>
  )
})
