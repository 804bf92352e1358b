/*
 * Lists promoted games in a dialog, one row for each. PromotionListPanel gets the list, which
 * makes its rows from the row prefab below, and in each row a PromotionItem receives the labels,
 * the icon and the action nodes. The buttons call that row's item, not the panel.
 */
import {
  Body,
  Box,
  ClaimButton,
  Dialog,
  GoButton,
  Line,
  Name,
  Picture,
  ShortList,
  Snug,
  TextButton,
  Value,
} from '#/assets/kit'
import { Label, Node, on, prefab, ref, Sprite } from '@/engine'
import { PromotionItem } from '@/features/account/promotion/PromotionItem'
import { PromotionListPanel } from '@/features/account/promotion/PromotionListPanel'
import { MList } from '@/ui/lists'

/**
 * The icon ends at 14 + 98 = 112 and the words run from 124 to 356, just short of the action area,
 * which starts at 520 - 14 - 136 = 370.
 */
const WORDS = { left: 124, width: 232, align: 'left' } as const
/**
 * The try, claim and go buttons and the waiting text share this place, so only one of them should
 * be visible at a time.
 */
const ACTION = { right: 14, y: 3, width: 136 }

const promotionRow = prefab(() => {
  // The keys are exactly the property names of PromotionItem, because the whole object is spread
  // into it. The row is 10 units taller than its picture, which leaves a gap between neighbours.
  const p = {
    icon: ref(Sprite),
    nameLabel: ref(Label),
    descLabel: ref(Label),
    rewardBox: ref(Node),
    rewardLabel: ref(Label),
    tryBtn: ref(Node),
    waitMark: ref(Node),
    claimBtn: ref(Node),
    gotoBtn: ref(Node),
  }
  return (
    <Box name="game" width={520} height={160}>
      <PromotionItem {...p} />
      <Picture name="row" of="kit/row" width={520} height={150}>
        <Picture ref={p.icon} width={98} height={98} left={14} y={3} />
        <Name ref={p.nameLabel} {...WORDS} y={48} />
        <Body ref={p.descLabel} {...WORDS} size={19} smallest={15} height={52} y={5} />
        <Line name="reward" ref={p.rewardBox} anchorX={0} x={-136} y={-40} gap={6}>
          <Snug text="102163" color="quiet" size={20} />
          <Picture of="gold" size={30} />
          <Snug ref={p.rewardLabel} color="plain" />
        </Line>
        <TextButton
          name="try"
          ref={p.tryBtn}
          text="102161"
          size="s"
          {...ACTION}
          onClick={on(PromotionItem, 'onClickTry')}
        />
        <Value name="waiting" ref={p.waitMark} text="102162" size={22} {...ACTION} />
        <ClaimButton
          name="claim"
          ref={p.claimBtn}
          text="102159"
          size="s"
          {...ACTION}
          onClick={on(PromotionItem, 'onClickReward')}
        />
        <GoButton
          name="go"
          ref={p.gotoBtn}
          text="102160"
          size="s"
          {...ACTION}
          onClick={on(PromotionItem, 'onClickGoto')}
        />
      </Picture>
    </Box>
  )
})

export default prefab(() => {
  const list = ref(MList)
  return (
    <Dialog name="PromotionListPanel" title="102273" icon="dice" width={590} height={610}>
      <PromotionListPanel list={list} />
      <ShortList ref={list} of={promotionRow} width={530} height={496} />
    </Dialog>
  )
})
