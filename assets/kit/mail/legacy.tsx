// The layout of the two older report panels.
import armyCell from '#/assets/ko_prefab/item/armyiconitem'
import rewardCell from '#/assets/ko_prefab/item/PropItem'
import { Label, Node, on, type Ref, RichText, ref, Sprite } from '@/engine'
import { LegacyArmy, LegacyArmyPopup } from '@/features/mail/legacy/LegacyArmy'
import { LegacyReportPanel } from '@/features/mail/legacy/LegacyReportPanel'
import { KeyButton } from '@/ui/controls'
import {
  Body,
  Box,
  Column,
  FILL,
  type Handler,
  Head,
  List,
  Name,
  Paper,
  Quiet,
  TextButton,
  Value,
  WaitSign,
} from '..'
import { PlaceLink } from '../places'
import { Card, Cells, Divider, INNER } from './cards'
import { ABOVE_PAGER, Delete, Keep, MailFrame, pagerRefs, Replay, Share } from './frame'
import { Result } from './report'

/** The fields of a `LegacyReportPanel`. */
export const legacyRefs = () => ({
  ...pagerRefs(),
  favBtn: ref(Node),
  tittleLabel: ref(Label),
  timeLabel: ref(Label),
  playerIcon: ref(Sprite),
  nameLabel: ref(Label),
  weizhiLabel: ref(RichText),
  battleWinNode: ref(Node),
  battleLoseNode: ref(Node),
  rewardLabel: ref(Label),
  pvpChallengeContent: ref(Label),
  resParent: ref(Node),
  resItem: rewardCell,
  myArmy: ref(LegacyArmy),
  enemyArmy: ref(LegacyArmy),
  bossDesc: ref(Label),
  btnReplay: ref(Node),
  waiting: ref(Node),
  onScoutNoUseNodes: [ref(Node)],
})

/**
 * `name`, `title` and `panel` pass through to `MailFrame`; `refs` and `rankButton` are kept back
 * for the report's own nodes.
 */
interface Legacy {
  name: string
  title: string
  panel: unknown
  /**
   * Serves twice: `MailFrame` attaches the pager's three refs, and the report attaches the others
   * to its card, buttons and wait sign.
   */
  refs: ReturnType<typeof legacyRefs>
  /** Only the battle panel has it, and with it the buttons for bonuses and for all units. */
  rankButton?: Ref<Node>
}

/**
 * Builds one scrolling card for both kinds of report. `rankButton` is also the switch between
 * them: with it come the rank button, the popup and two more buttons for each army; without it
 * these are left out. Everything below the header stands in one column under
 * `onScoutNoUseNodes[0]`, so a single ref reaches the result, the rewards and both armies.
 */
export function LegacyReport({ refs, rankButton, ...frame }: Legacy): Node {
  // One popup serves both armies: each side gets this same ref, and `Popup` attaches it. It is
  // undefined without `rankButton`, and the checks further down rely on that.
  const popup = rankButton && ref(LegacyArmyPopup)
  const replay = <Replay ref={refs.btnReplay} onClick={on(LegacyReportPanel, 'ReplayClick')} />
  return (
    <MailFrame {...frame} pager={refs} buttons={[replay, <Keep ref={refs.favBtn} />, <Share />, <Delete />]}>
      <List {...ABOVE_PAGER}>
        <Card>
          <Name ref={refs.tittleLabel} size={28} width={INNER} />
          <Box width={INNER} height={100}>
            <Head pictureRef={refs.playerIcon} left={0} />
            <Value ref={refs.nameLabel} color="link" left={108} y={28} width={230} align="left">
              <KeyButton clickEvents={[on(LegacyReportPanel, 'SkipToEnemyWorldPoint')]} />
            </Value>
            <Quiet ref={refs.timeLabel} right={0} y={28} width={170} align="right" />
            <PlaceLink
              ref={refs.weizhiLabel}
              left={108}
              y={-16}
              width={400}
              onClick={on(LegacyReportPanel, 'SkipToWorldPoint')}
            />
          </Box>
          <Column ref={refs.onScoutNoUseNodes[0]} width={INNER}>
            <Result win={refs.battleWinNode} lose={refs.battleLoseNode} />
            <Value ref={refs.bossDesc} width={INNER} />
            {rankButton && (
              <TextButton
                ref={rankButton}
                text="102347"
                color="blue"
                onClick={on(LegacyReportPanel, 'onOpenBossRank')}
              />
            )}
            <Name ref={refs.rewardLabel} width={INNER} />
            <Body ref={refs.pvpChallengeContent} />
            <Cells ref={refs.resParent} />
            <Divider />
            <Army army={refs.myArmy} popup={popup} onBuffs={on(LegacyReportPanel, 'onShowMyEffectBuffs')} />
            <Divider />
            <Army
              army={refs.enemyArmy}
              popup={popup}
              onBuffs={on(LegacyReportPanel, 'onShowEnemyEffectBuffs')}
            />
          </Column>
        </Card>
      </List>
      <WaitSign ref={refs.waiting} active={false} />
      {popup && <Popup popup={popup} />}
    </MailFrame>
  )
}

interface Side {
  army: Ref<LegacyArmy>
  /**
   * When it is absent, the side shows neither of its two buttons, and `onBuffs` is attached to
   * nothing.
   */
  popup?: Ref<LegacyArmyPopup>
  onBuffs: Handler
}

/**
 * Draws one side: a row with the caption, and the cells below it. `army` is attached to the column
 * that holds the `LegacyArmy`, so whoever has the ref reaches that side's component.
 */
function Army({ army, popup, onBuffs }: Side): Node {
  // Made anew for each side, so that the two armies don't share a label or cells. `showAll` is
  // created in any case, but without a popup no button carries it, and `LegacyArmy` gets null in
  // its place.
  const [caption, cells, showAll] = [ref(Label), ref(Node), ref(Node)]
  return (
    <Column name="army" ref={army} width={INNER}>
      <LegacyArmy
        caption={caption}
        cells={cells}
        armyItem={armyCell}
        popup={popup ?? null}
        showAllButton={popup ? showAll : null}
      />
      <Box width={INNER} height={52}>
        <Name ref={caption} left={0} width={230} align="left" />
        {popup && <TextButton text="112027" size="s" color="blue" right={0} onClick={onBuffs} />}
        {popup && (
          <TextButton
            ref={showAll}
            text="102346"
            size="s"
            color="blue"
            right={138}
            onClick={on(LegacyArmy, 'onShowArmyListClick')}
          />
        )}
      </Box>
      <Cells ref={cells} />
    </Column>
  )
}

/**
 * Starts inactive and fills its parent. The key button lies on the paper itself, not on a small
 * cross, so a tap on the paper calls `hideAllArmyListClick`. The title and the cells are its own,
 * apart from those of the two armies.
 */
function Popup({ popup }: { popup: Ref<LegacyArmyPopup> }): Node {
  const [title, cells] = [ref(Label), ref(Node)]
  return (
    <Paper name="popupArmyList" ref={popup} {...FILL} active={false}>
      <LegacyArmyPopup title={title} cells={cells} />
      <KeyButton clickEvents={[on(LegacyArmyPopup, 'hideAllArmyListClick')]} />
      <Name ref={title} top={20} />
      <Cells ref={cells} top={70} />
    </Paper>
  )
}
