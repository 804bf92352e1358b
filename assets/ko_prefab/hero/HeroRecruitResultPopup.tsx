/*
 * Builds the popup that shows what a recruit brought and offers to recruit again. The refs are
 * made first, handed to the popup component, and then attached to the nodes in the tree, so the
 * component and the layout share the same labels, icons and places. Both buttons send their clicks
 * back to that component.
 */
import { Box, Grid, Line, Paper, Picture, PriceButton, Quiet, Snug, TextButton } from '#/assets/kit'
import { Feast } from '#/assets/kit/feast'
import cell from '#/assets/ko_prefab/item/PropItem'
import { Label, Layout, Node, on, prefab, ref, Sprite } from '@/engine'
import { HeroRecruitResultPopup } from '@/features/heroes/results/HeroRecruitResultPopup'
import { EffectTitlePrefab } from '@/ui/effects'

export default prefab(() => {
  const [title, ticket, priceIcon] = [ref(EffectTitlePrefab), ref(Sprite), ref(Sprite)]
  // Two places for results lie on the same paper: a single holder scaled 1.9 and the grid. The tip
  // is the line under the again button, with the icon and the amount held.
  const [one, ten, again, tip] = [ref(Node), ref(Node), ref(Node), ref(Node)]
  const [top, held, price, caption] = [ref(Label), ref(Label), ref(Label), ref(Label)]
  // Four cells of 99 and three gaps of 30 make 396 + 90 = 486, so a fifth cell starts a new row
  // and ten cells take rows of 4, 4 and 2.
  const grid: Node = <Grid name="content10" ref={ten} width={4 * 99 + 3 * 30} gap={30} top={26} />
  // Rows stand 50 apart against 30 between columns. The value is set on the layout itself, so the
  // grid must carry one or this throws.
  grid.getComponent(Layout)!.spacingY = 50
  return (
    <Feast name="HeroRecruitResultPopup" title={title}>
      <HeroRecruitResultPopup
        title={title}
        content1={one}
        content10={ten}
        propItem={cell}
        topText={top}
        curIcon={ticket}
        curCntLb={held}
        btnIcon={priceIcon}
        btnCntLb={price}
        btnLabel={caption}
        againBtnNode={again}
        againBtnTipNode={tip}
      />
      <Paper width={560} height={520} y={20}>
        {grid}
        <Box name="content1" ref={one} y={56} scale={1.9} />
        <Quiet ref={top} width={520} bottom={16} />
      </Paper>
      <Line y={-300} gap={16}>
        <TextButton
          name="button"
          text="102252"
          size="l"
          color="blue"
          onClick={on(HeroRecruitResultPopup, 'close')}
        />
        <PriceButton
          name="again"
          ref={[again, caption]}
          text=""
          priceRef={price}
          iconRef={priceIcon}
          icon="ticket"
          width={280}
          onClick={on(HeroRecruitResultPopup, 'onRecruitBtnClick')}
        />
      </Line>
      <Line ref={tip} x={128} y={-372}>
        <Snug text="102225" size={24} width={160} />
        <Picture ref={ticket} width={44} height={44} trim={false} />
        <Snug ref={held} size={26} width={100} />
      </Line>
    </Feast>
  )
})
