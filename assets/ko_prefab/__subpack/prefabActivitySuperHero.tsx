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
import { prefabActivitySuperHero as View } from '@/features/events/banners/prefabActivitySuperHero'

export default prefab(() => {
  const banner = ref(ActivityBanner)
  return (
    <Page name="prefabActivitySuperHero">
      <View banner={banner} />
      <Banner ref={banner} shape="poster" />
      <Below shape="poster">
        <Picture of="kit/rays" size={280} />
        <TextButton name="go" text="activityhero_011" size="l" width={340} onClick={on(View, 'onReceiveRewardClick')} />
      </Below>
    </Page>
  )
})
