/*
 * Lays out one quest row as a 534 by 112 picture and hands references to its changeable parts to
 * `QuestCellComponent`, which sits on the same picture. Each reference is made once, then given
 * both to the component and to the node it stands for, so the two must stay paired. Taps on the
 * refresh, go and claim keys go back to methods of that component by name.
 */
import { Label, Node, on, PriceTag, QuickTaps, ref, Sprite } from '@/engine'
import { QuestCellComponent } from '@/features/quests/panel/QuestCellComponent'
import { RewardSlots } from '@/features/quests/RewardSlots'
import { Box } from '../Box'
import { ClaimButton, GoButton, IconButton, Underneath } from '../buttons'
import { Line } from '../lines'
import { Multiple } from '../marks'
import { Picture } from '../pictures'
import { Body, Quiet, Snug, Value } from '../texts'
import { Rewards } from './Rewards'

/** A row of the quest lists. */
export function QuestCell(): Node {
  // The left edge of the text and rewards is -172. The second reward's amount ends at -172 + 112 +
  // 36 + 74 = 50, and the star, 28 wide around 66, begins at 52. Wider rewards would run under it.
  const [text, icon, rewards, caption] = [ref(Label), ref(Sprite), ref(RewardSlots), ref(Node)]
  // `go`, `claim` and `claimed` share the spot at x 190, and `refresh` lies over the icon at x
  // -220. The layout hides none of them, so which one shows isn't settled here.
  const [go, claim, claimed, refresh] = [ref(Node), ref(Node), ref(Node), ref(Node)]
  // `cost` stands inside the refresh key and so moves and hides with it. `double` and `fivefold`
  // have the same position and scale, so they would cover each other if both were active.
  const [cost, activation, double, fivefold] = [ref(Label), ref(Label), ref(Node), ref(Node)]
  return (
    <Picture name="quest" of="kit/row" width={534} height={112}>
      <QuestCellComponent
        questDesc={text}
        questIcon={icon}
        rewards={rewards}
        goBtn={go}
        getRewardBtn={claim}
        finishedNode={claimed}
        rewardLabel={caption}
        refreshBtn={refresh}
        refreshCost={cost}
        activation={activation}
        multiple2Node={double}
        multiple5Node={fivefold}
      />
      <Picture name="picture" ref={icon} width={62} height={62} x={-220} y={14} />
      <Quiet ref={caption} text="102163" size={18} width={80} x={-220} y={-30} />
      <IconButton
        name="refresh"
        ref={refresh}
        icon="refresh"
        color="cream"
        x={-220}
        y={10}
        onClick={on(QuestCellComponent, 'refreshBtnClick')}
      >
        <Underneath width={72} height={26} y={-42}>
          <Line gap={2}>
            <Picture of="UI/ko_common/img_res_xunzhang" size={22} />
            <Snug ref={cost} size={18} width={44} color="plain">
              <PriceTag of={refresh} />
            </Snug>
          </Line>
        </Underneath>
      </IconButton>
      <Body
        name="questDesc"
        ref={text}
        size={23}
        smallest={16}
        x={-172}
        y={22}
        width={288}
        height={54}
        align="left"
      />
      <Rewards ref={rewards} x={-172} y={-24} />
      <Box name="activation" x={66} y={-24}>
        <Picture of="kit/star_small" size={28} />
        <Value name="num" ref={activation} size={21} x={17} width={30} align="left" />
      </Box>
      <Multiple ref={double} text="quest_double" x={246} y={40} scale={0.62} />
      <Multiple ref={fivefold} text="quest_fivefold" x={246} y={40} scale={0.62} />
      <GoButton name="go" ref={go} size="s" x={190} y={-4} onClick={on(QuestCellComponent, 'goBtnClick')} />
      <ClaimButton
        name="claim"
        ref={claim}
        size="s"
        x={190}
        y={-4}
        onClick={on(QuestCellComponent, 'getRewardBtnClick')}
      >
        <QuickTaps chain="claims" />
      </ClaimButton>
      <Value ref={claimed} text="102316" color="good" size={23} width={130} x={190} />
    </Picture>
  )
}
