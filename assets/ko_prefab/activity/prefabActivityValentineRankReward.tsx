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
import { RoseLists } from '#/assets/kit/events/roses'
import { ActivityValentineRankReward, RosePrizeRow } from '@/features/events/roses/ActivityValentineRankReward'

export default prefab(() => {
  const [list, title, rewards] = [ref(EntryList), ref(Label), ref(Node)]
  return (
    <RoseLists name="ActivityValentineRankRewardPanel" panel={<ActivityValentineRankReward list={list} />} tabs={['activity_rose_3', 'activity_rose_4']}>
      <LongList ref={list} width={554} top={0} bottom={0}>
        <Picture name="band" of="kit/row" width={546} height={116}>
          <RosePrizeRow title={title} rewardLayout={rewards} />
          <Picture of="trophy" size={60} left={18} y={3} />
          <Name ref={title} size={27} width={310} left={92} y={3} align="left" />
          <Line ref={rewards} name="rewardLayout" anchorX={1} x={250} y={3} scale={0.86} />
        </Picture>
      </LongList>
    </RoseLists>
  )
})
