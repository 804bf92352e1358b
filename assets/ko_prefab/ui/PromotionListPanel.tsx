import { Body, Dialog, Line, LongList, Name, Picture, Snug, TextButton, Value } from '#/assets/kit'
import { Label, Node, on, prefab, ref, Sprite } from '@/engine'
import { PromotionItem } from '@/features/account/promotion/PromotionItem'
import { PromotionListPanel } from '@/features/account/promotion/PromotionListPanel'
import { EntryList } from '@/ui/lists'

const WORDS = { left: 124, width: 240, align: 'left' } as const
const ACTION = { right: 14, y: 3, width: 136 }

function PromotionRow(): Node {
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
    <Picture name="game" of="kit/row" width={520} height={150}>
      <PromotionItem {...p} />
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
      <TextButton
        name="claim"
        ref={p.claimBtn}
        text="102159"
        color="yellow"
        size="s"
        {...ACTION}
        onClick={on(PromotionItem, 'onClickReward')}
      />
      <TextButton
        name="go"
        ref={p.gotoBtn}
        text="102160"
        color="blue"
        size="s"
        {...ACTION}
        onClick={on(PromotionItem, 'onClickGoto')}
      />
    </Picture>
  )
}

export default prefab(() => {
  const list = ref(EntryList)
  return (
    <Dialog name="PromotionListPanel" title="102273" icon="dice" width={590} height={610}>
      <PromotionListPanel list={list} />
      <LongList ref={list} width={530} height={496} empty="promotion_none" emptyIcon="dice">
        <PromotionRow />
      </LongList>
    </Dialog>
  )
})
