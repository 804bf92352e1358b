import { Button, Label, Node, on, ref, Sprite } from '@/engine'
import { EntryList } from '@/ui/lists'
import { RankingList, RankRow } from '@/ui/ranking'
import { Avatar } from '@/ui/widgets/Avatar'
import { Box, FILL, type Holding } from './Box'
import { TextButton } from './buttons'
import { Paper } from './frames'
import { Line } from './lines'
import { LongList } from './lists'
import { WaitSign } from './messages'
import { Picture, type PictureName } from './pictures'
import { PlayerHead } from './playerHead'
import { Body, Name, Quiet, Snug, Value } from './texts'

const ROW_HEIGHT = 84
const GAP = 10

/** The references that a `RankRow` binds. */
const rankRowParts = () => ({
  selfBgSpriteNode: ref(Node),
  rankLabel: ref(Label),
  rankSprite: ref(Sprite),
  head: ref(Avatar),
  badge: ref(Sprite),
  nameLabel: ref(Label),
  areaLabel: ref(Label),
  powerLabel: ref(Label),
})

interface Scored extends Holding {
  /** Stands before each score. */
  icon?: PictureName
  /** Says above each score what it counts: a text id. */
  caption?: string
}

interface Plate extends Scored {
  /** The name stands alone, without a line below it. */
  plain?: boolean
}

/** A place in a ranking: medal or number, head, name, a line below it and the score. `ref(RankRow)` refers to it. */
export function RankPlate({
  icon = 'power',
  caption,
  plain = false,
  width = 544,
  height = ROW_HEIGHT,
  children,
  ...place
}: Plate): Node {
  const [parts, medalPlate] = [rankRowParts(), ref(Sprite)]
  const words = { left: 158, width: width - 158 - 146, align: 'left' } as const
  return (
    <Picture name="rankRow" {...place} of="kit/row" width={width} height={height}>
      <RankRow {...parts} medalPlate={medalPlate} />
      <Button clickEvents={[on(RankRow, 'btnClick')]} pressedScale={0.98} />
      <Picture ref={medalPlate} name="medalPlate" of="kit/row_gold" {...FILL} active={false} />
      <Picture ref={parts.selfBgSpriteNode} name="own" of="kit/row_own" {...FILL} active={false} />
      <Value ref={parts.rankLabel} name="rank" size={29} width={64} left={8} y={3} />
      <Picture ref={parts.rankSprite} name="medal" width={54} height={68} left={13} y={1} />
      <PlayerHead ref={parts.head} width={66} left={78} y={3} />
      <Picture ref={parts.badge} name="badge" width={30} height={34} left={124} y={-19} />
      <Name ref={parts.nameLabel} name="name" {...words} y={plain ? 3 : 17} />
      <Body ref={parts.areaLabel} name="note" {...words} size={20} smallest={13} height={26} y={-12} />
      {caption && <Quiet text={caption} size={17} width={130} right={16} y={25} align="right" />}
      <Line anchorX={1} x={width / 2 - 16} y={caption ? -7 : 3} gap={4}>
        <Picture of={icon} size={42} />
        <Snug ref={parts.powerLabel} name="score" color="plain" size={25} outline={0} width={88} />
      </Line>
      {children}
    </Picture>
  )
}

interface Ranked extends Scored {
  /** Why nobody is listed: a text id. */
  empty?: string
  /** From one row to the next. */
  step?: number
  /** Brings its own paper, for a ranking that stands on a screen's blue frame. */
  paper?: boolean
}

/**
 * A ranking with pages and the player's own row below it. `ref(RankingList)` refers to it. Give it a `width`:
 *
 *     <Ranking ref={ranking} width={520} top={12} bottom={12} icon="honour" />
 */
export function Ranking({ icon, caption, empty = 'rank_empty', paper, ...rest }: Ranked): Node {
  const { width = 544, height = 600, step = ROW_HEIGHT + GAP, children, ...place } = rest
  const [list, own, waiting, failed] = [ref(EntryList), ref(RankRow), ref(Node), ref(Node)]
  const edge = paper ? 12 : 0
  const Ground = paper ? Paper : Box
  return (
    <Box name="ranking" {...place} width={width} height={height}>
      <RankingList list={list} selfRank={own} waitingNode={waiting} failedNode={failed} />
      <Ground {...FILL} bottom={ROW_HEIGHT + 12}>
        <LongList
          ref={list}
          width={width - edge}
          top={edge}
          bottom={edge}
          gap={GAP}
          empty={empty}
          emptyIcon="podium"
        >
          <RankPlate icon={icon} caption={caption} width={width - 2 * edge - 8} height={step - GAP} />
        </LongList>
        <WaitSign ref={waiting} active={false} />
        <Box ref={failed} name="failed" active={false}>
          <Body text="rank_failed" color="quiet" size={24} width={width - 80} height={70} y={44} />
          <TextButton
            name="retry"
            text="rank_retry"
            color="blue"
            y={-36}
            onClick={on(RankingList, 'requestData')}
          />
        </Box>
      </Ground>
      <RankPlate
        ref={own}
        name="selfRank"
        icon={icon}
        caption={caption}
        width={width - (paper ? 0 : 8)}
        bottom={2}
        active={false}
      />
      {children}
    </Box>
  )
}
