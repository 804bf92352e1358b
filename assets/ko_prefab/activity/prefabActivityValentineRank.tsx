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
import { Ranking } from '#/assets/kit/ranking'
import { RankingList } from '@/ui/ranking'
import { ActivityValentineRankComponent } from '@/features/events/roses/ActivityValentineRankComponent'

export default prefab(() => {
  const [ranking, note] = [ref(RankingList), ref(Node)]
  return (
    <RoseLists name="ActivityValentineRankPanel" panel={<ActivityValentineRankComponent ranking={ranking} noteNode={note} />} tabs={['activity_rose_1', 'activity_rose_2']}>
      <Ranking ref={ranking} width={554} top={0} bottom={0} icon="rose" />
      <Body ref={note} text="activity_rose_note" color="quiet" size={20} smallest={16} width={520} height={80} bottom={4} />
    </RoseLists>
  )
})
