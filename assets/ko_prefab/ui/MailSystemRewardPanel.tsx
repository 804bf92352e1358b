/*
 * Adds gifts to the shared letter layout: an inset with a heading and cells, then a claim button
 * or a note that they were claimed. The component gets an empty parent and the PropItem prefab,
 * from which it makes the cells.
 */
import { Box, ClaimButton, Inset, Line, Picture, Snug } from '#/assets/kit'
import { Cells, Heading, INNER } from '#/assets/kit/mail/cards'
import { Letter, letterRefs } from '#/assets/kit/mail/letter'
import cell from '#/assets/ko_prefab/item/PropItem'
import { Layout, LayoutType, Node, on, prefab, ref } from '@/engine'
import { MailSystemRewardPanel } from '@/features/mail/detail/MailSystemRewardPanel'

export default prefab(() => {
  // claim and claimed share one box, so the component has to show one at a time.
  const [refs, claim, claimed, cells] = [letterRefs(), ref(Node), ref(Node), ref(Node)]
  const panel = (
    <MailSystemRewardPanel
      {...refs}
      btn_getReward={claim}
      btn_getRewarded={claimed}
      propParent={cells}
      propPrefab={cell}
    />
  )
  // The vertical layout fits the inset's height to its contents, so it grows with the gifts.
  return (
    <Letter name="MailSystemRewardPanel" refs={refs} panel={panel}>
      <Inset width={INNER + 8}>
        <Layout type={LayoutType.Vertical} paddingTop={8} paddingBottom={8} spacingY={8} fitHeight={true} />
        <Heading text="mail_gifts" />
        <Cells ref={cells} />
      </Inset>
      <Box width={INNER} height={78}>
        <ClaimButton
          name="claim"
          ref={claim}
          text="102240"
          size="l"
          onClick={on(MailSystemRewardPanel, 'Get_Reward_CLick')}
        />
        <Line name="claimed" ref={claimed}>
          <Picture of="check" size={44} />
          <Snug text="102316" size={29} color="good" />
        </Line>
      </Box>
    </Letter>
  )
})
