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
import { Faces, threeFaces } from '#/assets/kit/events/cards'
import { Feast } from '#/assets/kit/feast'
import { EffectTitlePrefab } from '@/ui/effects'
import { ActivityReverseRewardPopupPanel } from '@/features/events/cards/ActivityReverseRewardPopupPanel'

export default prefab(() => {
  const parts = {
    title: ref(EffectTitlePrefab),
    rewardLabel: ref(Label),
    faces: threeFaces(),
    rewardsNode: ref(Node),
    rewardContainer: ref(Node),
    descNode: ref(Node),
  }
  return (
    <Feast name="ActivityReverseRewardPopupPanel" title={parts.title}>
      <ActivityReverseRewardPopupPanel {...parts} rewardPrefab={Cell} />
      <Box name="backdrop" {...FILL}>
        <Button clickEvents={[on(BaseUI, 'close')]} pressedScale={1} />
      </Box>
      <Title ref={parts.rewardLabel} name="tier" size={44} width={520} color="news" y={236} />
      <Faces faces={parts.faces} size={170} y={110} />
      <Box ref={parts.rewardsNode} y={-90}>
        <Title text="turn_card_desc008" width={480} y={50} />
        <Line ref={parts.rewardContainer} name="rewards" gap={14} y={-40} scale={1.15} />
      </Box>
      <Title ref={parts.descNode} text="turn_card_desc004" size={24} width={520} color="faint" y={-290} />
    </Feast>
  )
})
