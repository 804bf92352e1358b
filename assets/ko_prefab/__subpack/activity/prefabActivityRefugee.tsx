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
import { prefabActivityRefugee as View } from '@/features/events/banners/prefabActivityRefugee'

const STEPS = [
  { name: 'daily', icon: 'tasks', text: 'Refugee_001', handler: 'onGoDailyClick' },
  { name: 'letters', icon: 'mail', text: 'Refugee_002', handler: 'onGobagClick' },
  { name: 'camps', icon: 'pin', text: 'Refugee_003', handler: 'onGoShowPosClick' },
] as const

export default prefab(() => {
  const banner = ref(ActivityBanner)
  return (
    <Page name="prefabActivityRefugee">
      <View banner={banner} />
      <Banner ref={banner} shape="poster">
        <RulesKey onClick={on(View, 'onDetailClick')} />
      </Banner>
      <Below shape="poster">
        {STEPS.map(({ name, icon, text, handler }, i) => (
          <Row name={name} picture={icon} height={90} y={96 - 96 * i}>
            <Body text={text} smallest={16} width={296} height={68} left={94} y={3} align="left" />
            <TextButton name="go" text="102385" size="s" right={16} y={3} onClick={on(View, handler)} />
          </Row>
        ))}
      </Below>
    </Page>
  )
})
