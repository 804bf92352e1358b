/*
 * Shows item cells, hero cards and list rows filled with sample data, as three pieces for a
 * gallery page. Heroes and ranked players come from constant tables that are mapped to cards and
 * rows; the special cases, such as a locked hero or an empty cell, are written out beside them.
 * Names of people are given as plain text, while other words go through `word`.
 */
import type { Node } from '@/engine'
import {
  Column,
  Grid,
  Head,
  HeroCard,
  ItemCell,
  Line,
  Locked,
  NewTag,
  Paper,
  Picture,
  Progress,
  RedPoint,
  Row,
  Selected,
  TextButton,
  Value,
} from '..'
import { word } from './words'

/** Cells with what they hold. */
export const Cells = (): Node => (
  <Paper width={604} height={262}>
    <Grid width={552} top={24} gap={14}>
      <ItemCell quality={1} of="planks" count="8.2K" />
      <ItemCell quality={2} of="flask" count={23} />
      <ItemCell quality={3} of="clock" count={64} />
      <ItemCell quality={4} of="book" level={3} />
      <ItemCell quality={5} of="shardLegend" count="18/40" />
      <ItemCell quality={3} of="scroll" count={7}>
        <NewTag text={word('New')} />
      </ItemCell>
      <ItemCell quality={5} of="crown">
        <Selected />
      </ItemCell>
      <ItemCell quality={2} of="wheel">
        <Locked />
      </ItemCell>
      <ItemCell />
    </Grid>
  </Paper>
)

/**
 * Quality, picture, name, level and stars. The second entry completes the picture's path, so
 * 'captain' becomes image/hero/hero_icon_captain and has to match an existing picture.
 */
const HEROES = [
  [5, 'captain', 'Vera', 42, 5],
  [4, 'pilot', 'Rosalind', 31, 3],
  [3, 'medic', 'Lin', 12, 2],
] as const

/** Heroes as they stand in lists. */
export const Heroes = (): Node => (
  <Paper width={604} height={226}>
    <Line gap={10}>
      {HEROES.map(([quality, who, name, level, stars]) => (
        <HeroCard
          quality={quality}
          of={`image/hero/hero_icon_${who}`}
          title={name}
          level={level}
          stars={stars}
        />
      ))}
      <HeroCard quality={5} of="image/hero/hero_icon_robot" title="Tock">
        <Picture of="lock" size={46} y={24} />
        <Progress value={0.45} color="violet" size="m" width={104} y={-30} text="18/40" />
      </HeroCard>
    </Line>
  </Paper>
)

/**
 * The order is the ranking: place 0 shows kit/rank_1 and place 2 shows kit/rank_3. The cast to 1,
 * 2 or 3 holds for three entries only; a fourth would ask for kit/rank_4 without a type error. The
 * first value is the row's color, and the indent of 156 clears the head, which ends at 80 + 62 =
 * 142.
 */
const RANKS = [
  ['gold', 'headpic/captain', 'Vera', '98.4M'],
  ['silver', 'headpic/builder', 'Bram', '91.4M'],
  ['copper', 'headpic/boy', 'Milo', '84.4M'],
] as const

/** Plates in lists. */
export const Rows = (): Node => (
  <Column gap={12} width={604}>
    <Row width={604} picture="chest3" title={word('Daily chest')} text={word('Ready in two hours')}>
      <TextButton size="s" text={word('Open')} right={18} />
      <RedPoint />
    </Row>
    <Row width={604} picture="hammer" title={word('Build three houses')} text={word('Reward: 500 coins')}>
      <TextButton size="s" color="blue" text={word('Go')} right={18} />
    </Row>
    {RANKS.map(([color, head, name, score], place) => (
      <Row width={604} height={84} color={color} title={name} text={word('Red Kites')} indent={156}>
        <Picture of={`kit/rank_${(place + 1) as 1 | 2 | 3}`} left={12} />
        <Head of={head} width={62} left={80} />
        <Value text={score} right={20} align="right" width={120} />
      </Row>
    ))}
  </Column>
)
