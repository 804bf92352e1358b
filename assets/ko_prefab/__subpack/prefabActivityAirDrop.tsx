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
import { ActivityAirDrop as View } from '@/features/events/banners/ActivityAirDrop'

export default prefab(() => {
  const [banner, state, time] = [ref(ActivityBanner), ref(Label), ref(Label)]
  return (
    <Page name="prefabActivityAirDrop">
      <View banner={banner} LabState={state} LabTime={time} />
      <Banner ref={banner} shape="poster" title="deploy_001" />
      <Below shape="poster">
        <Inset width={544} height={160} y={52}>
          <Picture of="airdrop" size={110} left={26} />
          <Value ref={state} name="state" size={26} width={370} x={66} y={28} />
          <Name ref={time} name="time" size={44} width={370} x={66} y={-24} />
        </Inset>
        <TextButton name="rules" text="kingdom_012" color="blue" size="l" width={264} x={-140} y={-90} onClick={on(View, 'onInfoClck')} />
        <TextButton name="go" text="deploy_029" size="l" width={264} x={140} y={-90} onClick={on(View, 'onGoToClick')} />
      </Below>
    </Page>
  )
})
