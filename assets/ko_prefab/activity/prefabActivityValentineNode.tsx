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
import { RankPlate } from '#/assets/kit/ranking'
import { RankRow } from '@/ui/ranking'
import { ActivityValentineComponent as View } from '@/features/events/roses/ActivityValentineComponent'

export default prefab(() => {
  const [banner, roses] = [ref(ActivityBanner), ref(Label)]
  const rows = [0, 1, 2, 3].map(() => ref(RankRow))
  return (
    <Page name="prefabActivityValentineNode">
      <View banner={banner} rows={rows} itemNumLabel={roses} />
      <Banner ref={banner}>
        <RulesKey onClick={on(View, 'openDetail')} />
      </Banner>
      <Below>
        <Ribbon text="activity_rose_top" width={340} y={262} />
        {rows.map((row, i) => (
          <RankPlate name={`place${i + 1}`} ref={row} icon="rose" y={186 - 90 * i} active={false} />
        ))}
        <Inset width={544} height={64} y={-166}>
          <Picture of="rose" size={52} left={14} />
          <Name text="activity_rose_held" width={260} left={76} align="left" />
          <Value ref={roses} name="roses" size={30} width={120} right={80} align="right" />
          <SignButton name="addRoses" sign="add" right={14} onClick={on(View, 'addItem')} />
        </Inset>
        <TextButton name="ranking" text="102289" color="blue" size="l" width={230} x={-156} y={-247} onClick={on(View, 'openActivityRank')} />
        <TextButton name="giveFriends" text="102511" size="l" width={300} x={122} y={-247} onClick={on(View, 'openFriendsPanel')} />
      </Below>
    </Page>
  )
})
