/*
 * Builds the reward preview dialog: a scrolling grid, a text below it and a button that closes it
 * through RewardPreviewComponent. The grid starts empty, and the component receives both it and
 * the PropItem prefab.
 */
import { Body, Dialog, List, TextButton } from '#/assets/kit'
import PropItem from '#/assets/ko_prefab/item/PropItem'
import { Label, Layout, LayoutType, Node, on, prefab, ref } from '@/engine'
import { RewardPreviewComponent } from '@/ui/rewards/RewardPreviewComponent'

export default prefab(() => {
  const [frame, cells] = [ref(Node), ref(Node)]
  // Its Body is given no text, so the wording has to be set through this ref.
  const tips = ref(Label)
  // laidOut is false since the grid Layout inside the List arranges the cells.
  return (
    <Dialog name="prefabRewardPreview" title="daily_task006" frameRef={frame}>
      <RewardPreviewComponent
        frameNode={frame}
        containerNode={cells}
        PropItemPrefab={PropItem}
        tipsLabel={tips}
      />
      <List top={32} bottom={104} width={520} contentRef={cells} laidOut={false}>
        <Layout
          type={LayoutType.Grid}
          paddingTop={4}
          paddingBottom={8}
          spacingX={14}
          spacingY={14}
          centred={true}
          fitHeight={true}
        />
      </List>
      <Body ref={tips} width={480} height={56} bottom={98} />
      <TextButton text="102252" bottom={24} width={240} onClick={on(RewardPreviewComponent, 'close')} />
    </Dialog>
  )
})
