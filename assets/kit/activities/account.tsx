// The parts of the two rewards for the player's account on the mini-game platform.
import { pulse } from '#/assets/motion/clips'
import { Animation, type Node } from '@/engine'
import {
  type AnyRef,
  Body,
  Box,
  ClaimButton,
  Dialog,
  FILL,
  type Handler,
  type Holding,
  Line,
  Name,
  Picture,
  Quiet,
  Title,
  Value,
} from '..'
import { Banner, BELOW, Glow, Page } from '.'

/**
 * The children are put into the page before its visible parts, at its root.
 */
interface Offer extends Holding {
  /**
   * Names the poster's picture: `Banner` makes `activity/<look>_poster` of it.
   */
  look: string
  title: string
  text: string
  /**
   * Put on the claim button, so that the caller's own component can reach it.
   */
  buttonRef: AnyRef
  onClaim: Handler
}

/**
 * The reward stands between the poster and the button. `BELOW.poster` is 520 + 12 + 8 = 540, so on
 * a page 835 high it gets 835 - 540 - 110 = 185, and the 110 keeps it clear of the button.
 */
export const AccountRewardPage = ({ name, look, title, text, buttonRef, onClaim, children }: Offer): Node => (
  <Page name={name}>
    {children}
    <Banner shape="poster" look={look} title={title} text={text} />
    <Box {...FILL} top={BELOW.poster} bottom={110}>
      <Glow width={170} x={-70} />
      <Picture of="gold" size={104} x={-70} />
      <Value text="+100" size={52} width={160} x={76} />
    </Box>
    <ClaimButton
      name="claim"
      ref={buttonRef}
      text="102240"
      size="l"
      width={320}
      bottom={22}
      onClick={onClaim}
    />
  </Page>
)

/**
 * The children go in ahead of the heading and the steps.
 */
interface Steps extends Holding {
  title: string
  /**
   * Left out, the line still stands, with the arrow alone.
   */
  heading?: string
  /**
   * With `how`, the text takes 34 of the 68 high box and `how` takes 30 at its foot, 4 apart.
   * Without it, the text has all 68, at size 22 in place of 25. The numbers come from the order in
   * the list, from 1.
   */
  steps: { text: string; how?: string }[]
  /** A line below the steps. */
  end?: string
}

/**
 * Shared by a step's text and its `how`, so both begin at the same left edge; 400 is also the
 * width of the box around them.
 */
const STEP_TEXT = { width: 400, left: 0, align: 'left' } as const

/** Numbered steps, with an arrow towards the platform's menu in the screen's upper right corner. */
export const HowToDialog = ({ name, title, heading, steps, end, children }: Steps): Node => (
  <Dialog name={name} title={title} width={580} fit={true} gap={10}>
    {children}
    <Box width={500} height={64}>
      {heading && <Name text={heading} size={26} width={420} left={8} align="left" />}
      <Picture name="arrow" of="up" size={60} right={0} angle={-35}>
        <Animation defaultClip={pulse('point')} playOnLoad={true} />
      </Picture>
    </Box>
    {steps.map(({ text, how }, i) => (
      <Picture of="kit/row" width={500} height={88}>
        <Line gap={14} y={2}>
          <Picture of="kit/star" size={54}>
            <Title text={i + 1} size={22} width={40} />
          </Picture>
          <Box width={400} height={68}>
            <Body
              text={text}
              size={how ? 25 : 22}
              smallest={17}
              {...STEP_TEXT}
              height={how ? 34 : 68}
              top={0}
            />
            {how && <Quiet text={how} size={19} {...STEP_TEXT} height={30} bottom={0} />}
          </Box>
        </Line>
      </Picture>
    ))}
    {end && <Name text={end} size={26} width={480} />}
  </Dialog>
)
