import { Banner, BELOW, Page, TargetPlate, WIDTH } from '#/assets/kit/activities'
import { Below, RulesKey } from '#/assets/kit/events/parts'
import { Body, Box, Checkbox, Chip, CloseButton, Column, Dialog, FILL, IconButton, Inset, Line, List, LongList, Name, Picture, PlayerLevel, PriceButton, Quiet, RedPoint, Ribbon, Row, SignButton, Snug, TextButton, Title, Value, Veil } from '#/assets/kit'
import { Animation, AnimationClip, backOut, Button, Label, Node, on, ParticleSystem, prefab, type Ref, ref, Sprite, Toggle } from '@/engine'
import { ActivityBanner } from '@/features/activities'
import { EntryList } from '@/ui/lists'
import { PropItem } from '@/ui/items'
import { BaseUI } from '@/ui'
import { Thing } from '#/assets/kit/things'
import Cell from '#/assets/ko_prefab/item/PropItem'
import { Avatar } from '@/ui/widgets/Avatar'
import { PlayerHead } from '#/assets/kit/playerHead'
import { SwapFoot, swapParts } from '#/assets/kit/events/fragments'
import { ActivitySummerExchangePrefab as View, RecipeRow } from '@/features/events/fragments/ActivitySummerExchangePrefab'

function Recipe(): Node {
  const [chosen, reward] = [ref(Node), ref(Node)]
  const needs = [ref(PropItem), ref(PropItem), ref(PropItem)]
  return (
    <Picture name="recipe" of="kit/row" width={WIDTH - 8} height={112}>
      <RecipeRow bg={chosen} needs={needs} targetNode={reward} itemPrefab={Cell} />
      <Button clickEvents={[on(RecipeRow, 'choiceBgClick')]} pressedScale={0.98} />
      <Picture name="bg" ref={chosen} of="kit/row_gold" {...FILL}>
        <Picture of="check" size={40} right={12} y={3} />
      </Picture>
      {needs.map((cell, i) => (
        <Thing ref={cell} width={86} left={18 + 94 * i} y={3} />
      ))}
      <Picture of="next" size={44} x={58} y={3} />
      <Line ref={reward} name="targetNode" x={152} y={3} scale={0.87} />
    </Picture>
  )
}

export default prefab(() => {
  const [banner, list, swap] = [ref(ActivityBanner), ref(EntryList), swapParts()]
  return (
    <Page name="ActivitySummerExchangePrefab">
      <View banner={banner} list={list} {...swap} />
      <Banner ref={banner}>
        <RulesKey onClick={on(View, 'openDetail')} />
      </Banner>
      <LongList ref={list} width={WIDTH} top={BELOW.banner} bottom={108} gap={6} empty="activity_none_left" emptyIcon="lantern">
        <Recipe />
      </LongList>
      <SwapFoot parts={swap} make="activity_65_button2" onMake={on(View, 'systhenClick')} bottom={10} />
    </Page>
  )
})
