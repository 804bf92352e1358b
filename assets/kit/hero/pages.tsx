// The tabs of a hero's page that have a component of their own.
import { Button, Label, Node, on, type Ref, ref, Sprite } from '@/engine'
import { HeroDetailPopup } from '@/features/heroes/detail/HeroDetailPopup'
import { HeroSkinCellItem, HeroSkinComponent } from '@/features/heroes/detail/HeroSkinComponent'
import type { HeroStage } from '@/features/heroes/detail/HeroStage'
import { LevelPage } from '@/features/heroes/detail/LevelPage'
import { StarPage } from '@/features/heroes/detail/StarPage'
import { HeroTalentDetailComponent } from '@/features/heroes/talents/HeroTalentDetailComponent'
import { TalentSlot } from '@/features/heroes/talents/TalentSlot'
import { TalentView } from '@/features/heroes/talents/TalentView'
import type { Bust } from '@/features/heroes/widgets/Bust'
import { ShardPurse } from '@/features/heroes/widgets/ShardPurse'
import { PropItem } from '@/ui/items'
import { EntryList } from '@/ui/lists'
import {
  type AnyRef,
  Body,
  Box,
  FILL,
  type Handler,
  HeroCard,
  type Holding,
  Inset,
  Line,
  LongList,
  Name,
  Paper,
  Picture,
  Quiet,
  Snug,
  TextButton,
  Value,
} from '..'
import { Thing } from '../things'
import { Shard } from './parts'
import { TalentColumn } from './talents'

/**
 * Indices of the four columns that the level and talent pages have. Mapping over them keeps the
 * references, the cells and their places in the same order.
 */
const FOUR = [0, 1, 2, 3]
/**
 * The middle of a column, measured from the middle of the page; 1.5 is the mean of the indices 0
 * to 3. They come to -201, -67, 67 and 201, so the talent slots, 128 wide, stand 6 apart.
 */
const columnAt = (i: number) => (i - 1.5) * 134

/** A page's two large buttons: the second choice on the left, the main one on the right. */
const Pair = ({
  left,
  right,
}: Record<'left' | 'right', [name: string, text: string, onClick: Handler, ref?: AnyRef[]]>): Node => (
  <Line bottom={12} height={78} gap={12}>
    {[left, right].map(([name, text, onClick, refs], i) => (
      <TextButton
        name={name}
        ref={refs}
        text={text}
        size="l"
        width={266}
        color={i ? 'green' : 'blue'}
        onClick={onClick}
      />
    ))}
  </Line>
)

/**
 * Shows the common shards but does not find their number itself. The label behind `count` must
 * also be given to a `Shard` as `common`, which hands it to its `ShardPurse`.
 */
const CommonShards = ({ count, ...place }: Holding & { count: AnyRef }): Node => (
  <Line height={32} {...place}>
    <Snug text="hero_common_shards" size={21} width={220} color="quiet" outline={0} />
    <Snug ref={count} size={25} width={90} color="plain" outline={0} />
  </Line>
)

/**
 * Four item cells with a number under each, and the button that raises the level. `LevelPage` gets
 * all the references, and `stage` besides, which belongs to the upper half of the page and is made
 * by the caller.
 */
export function LevelTab({ stage, ...place }: Holding & { stage: Ref<HeroStage> }): Node {
  // The two arrays run in parallel: `gains[i]` stands right under `cells[i]`, in the same column.
  // Keep their lengths and order alike.
  const [cells, gains] = [FOUR.map(() => ref(PropItem)), FOUR.map(() => ref(Label))]
  // The button and the text for the highest level both stand at the foot of the page, so they
  // would cover each other if both were shown.
  const [button, atCap] = [ref(Button), ref(Node)]
  return (
    <Box name="levelPage" {...place} {...FILL}>
      <LevelPage stage={stage} cells={cells} gains={gains} levelUpBtn={button} maxLevelNode={atCap} />
      {FOUR.map(i => [
        <Thing name={`manual${i}`} ref={cells[i]} width={104} x={columnAt(i)} bottom={164} />,
        <Value ref={gains[i]} size={21} color="good" width={120} x={columnAt(i)} bottom={132} />,
      ])}
      <TextButton
        name="levelUp"
        ref={button}
        text="hero_level_up"
        size="l"
        width={340}
        bottom={12}
        onClick={on(LevelPage, 'onLevelUpClick')}
      />
      <Name ref={atCap} text="hero_UI037" size={24} width={520} bottom={36} />
    </Box>
  )
}

/**
 * The price of a promotion in shards, and the two buttons that convert shards or promote. The
 * hero's own shards are not counted beside the icon here, since `Shard` is used without `counted`.
 */
export function StarTab({ panel, ...place }: Holding & { panel: Ref<HeroDetailPopup> }): Node {
  // `common` is used twice: `Shard` passes it to the purse, and `CommonShards` puts the label
  // behind it on the page.
  const [stars, need, common, purse] = [ref(Label), ref(Label), ref(Label), ref(ShardPurse)]
  return (
    <Box name="starPage" {...place} {...FILL}>
      <StarPage panel={panel} starCount={stars} needLabel={need} purse={purse} />
      <Inset width={544} height={112} bottom={146}>
        <Shard ref={purse} common={common} width={88} x={-214} />
        <Name name="need" ref={need} size={27} width={270} left={116} top={18} align="left" />
        <CommonShards count={common} anchorX={0} x={-156} bottom={20} />
        <Value ref={stars} size={27} width={130} right={20} top={18} align="right" />
      </Inset>
      <Pair
        left={['convert', 'hero_convert', on(StarPage, 'onConvertPatchClick')]}
        right={['promote', 'hero_promote', on(StarPage, 'onStarRiseClick')]}
      />
    </Box>
  )
}

/**
 * Four talent slots over the purse and the two buttons. `HeroTalentDetailComponent` receives the
 * slots as an array, while every slot holds a `TalentSlot` of its own that knows its talent and
 * its lock.
 */
export function TalentTab(place: Holding): Node {
  // The reference sits on the slot's `Inset` but names `TalentSlot`, the component placed inside
  // it, so that component has to stay there.
  const slots = FOUR.map(() => ref(TalentSlot))
  const [purse, common] = [ref(ShardPurse), ref(Label)]
  const slot = (i: number) => {
    // Made inside `slot`, so that every column has its own pair. Made outside, the four columns
    // would share one talent and one lock.
    const [talent, lock] = [ref(TalentView), ref(Node)]
    return (
      <Inset ref={slots[i]} width={128} height={196} x={columnAt(i)} top={16}>
        <TalentSlot talent={talent} lockNode={lock} />
        <TalentColumn ref={talent} width={120} />
        <Box ref={lock}>
          <Picture of="lock" size={60} y={24} />
          <Quiet text="skill_lable_022" width={120} y={-36} />
        </Box>
      </Inset>
    )
  }
  return (
    <Box name="HeroTalentDetailComponent" {...place} {...FILL}>
      <HeroTalentDetailComponent slots={slots} purse={purse} />
      {FOUR.map(slot)}
      <Body text="heroTalent_002" size={21} smallest={16} width={530} height={34} top={220} />
      <Shard ref={purse} counted={true} common={common} x={-170} bottom={102} />
      <CommonShards count={common} x={120} bottom={114} />
      <Pair
        left={['convert', 'heroTalent_004', on(HeroTalentDetailComponent, 'exchangeBtnClick')]}
        right={['train', 'heroTalent_003', on(HeroTalentDetailComponent, 'getTalentBtnClick')]}
      />
    </Box>
  )
}

/**
 * The pattern of a cell in the skin list. The card is 220 wide in a box of 230, which leaves 10 to
 * spare besides the list's own gap.
 */
function SkinCell(): Node {
  // `worn` and `lock` refer to marks at the same spot in the card's corner, so a cell has room for
  // one of them at a time.
  const [ground, frame, icon, name, worn, lock] = [
    ref(Sprite),
    ref(Sprite),
    ref(Sprite),
    ref(Label),
    ref(Node),
    ref(Node),
  ]
  return (
    <Box width={230} height={320}>
      <HeroSkinCellItem
        bg={ground}
        frame={frame}
        icon={icon}
        nameLabel={name}
        selectNode={worn}
        lockNode={lock}
      />
      <HeroCard
        width={220}
        groundRef={ground}
        frameRef={frame}
        pictureRef={icon}
        titleRef={name}
        onClick={on(HeroSkinCellItem, 'onClick')}
      >
        <Picture ref={worn} of="check" size={40} x={42} y={66} />
        <Picture ref={lock} of="lock" size={36} x={42} y={66} />
      </HeroCard>
    </Box>
  )
}

/** Takes the place of the tabs in skin mode. */
export function SkinShelf({ bust, ...place }: Holding & { bust: Ref<Bust> }): Node {
  // `button` and `caption` both go on the right button, as a list of references, so the skin
  // component can change the button and its text. The left button calls `HeroDetailPopup` instead,
  // because leaving skin mode concerns the whole page.
  const [list, button, caption] = [ref(EntryList), ref(Button), ref(Label)]
  return (
    <Paper name="HeroSkinComponent" {...place}>
      <HeroSkinComponent list={list} bust={bust} button={button} btnLabel={caption} />
      <Name text="hero_skins" size={30} top={20} />
      <LongList ref={list} across={true} width={490} height={330} top={66} gap={14}>
        <SkinCell />
      </LongList>
      <Pair
        left={['cancel', '102251', on(HeroDetailPopup, 'onCancelSkinMode')]}
        right={['wear', 'public402', on(HeroSkinComponent, 'btnClick'), [button, caption]]}
      />
    </Paper>
  )
}
