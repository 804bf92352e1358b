/*
 * Lays out the VIP screen: a header with level and progress, below it the privileges of one level
 * with a gift card, and two arrows at the sides. The default export makes the refs for the two
 * halves and gives them both to VipMainPanel and to the functions that draw them. Each half has
 * its own component, which gets refs to the labels and nodes inside it. The arrows report to
 * VipMainPanel, while the other buttons report to the component of their own part.
 */
import {
  Box,
  Chip,
  FILL,
  Line,
  LongList,
  Name,
  NewTag,
  Paper,
  Picture,
  Progress,
  Ribbon,
  Screen,
  SignButton,
  Snug,
  TextButton,
  Title,
  Value,
} from '#/assets/kit'
import { Button, Label, Node, on, ProgressBar, prefab, type Ref, ref, Sprite } from '@/engine'
import { PrivilegeRow } from '@/features/vip/screen/PrivilegeRow'
import { VipDownItem } from '@/features/vip/screen/VipDownItem'
import { VipGiftBlock } from '@/features/vip/screen/VipGiftBlock'
import { VipMainPanel } from '@/features/vip/screen/VipMainPanel'
import { VipUpItem } from '@/features/vip/screen/VipUpItem'
import { EntryList } from '@/ui/lists'

/**
 * Header, Privileges and Gift stand further down as function declarations; these are hoisted, so
 * they can be used here. Arrow functions in constants would not exist yet if the callback ran at
 * once.
 */
export default prefab(() => {
  // Each ref asks for a component but is passed to a drawing function, which sets it on the outer
  // node that holds the component.
  const [header, privileges] = [ref(VipUpItem), ref(VipDownItem)]
  return (
    <Screen name="VipMainPanel" title="vip001" icon="crown" color="violet">
      <VipMainPanel header={header} privileges={privileges} />
      <Paper {...FILL}>
        <Header ref={header} />
        <Privileges ref={privileges} />
        <SignButton name="leftNode" sign="back" left={22} top={330} onClick={on(VipMainPanel, 'lookLeft')} />
        <SignButton
          name="rightNode"
          sign="next"
          right={22}
          top={330}
          onClick={on(VipMainPanel, 'lookRight')}
        />
      </Paper>
    </Screen>
  )
})

function Header({ ref: header }: { ref: Ref<VipUpItem> }): Node {
  // The first two go to VipUpItem together as levelLabels: crest is the big number on the crown,
  // level the one in the line of text.
  const [crest, level, missing, next, points] = [ref(Label), ref(Label), ref(Label), ref(Label), ref(Label)]
  // The full title sits at y 36, between the two lines of ahead at 52 and 20, so they would
  // overlap if both were shown. VipUpItem gets both.
  const [full, ahead, bar, recharge] = [ref(Node), ref(Node), ref(ProgressBar), ref(Node)]
  // With anchorX 0 a line grows to the right from x -246, so the lines start at the same edge
  // however long their texts are.
  const left = { anchorX: 0, x: -246, gap: 6 }
  return (
    <Picture name="vipUpItem" ref={header} of="offers/stage_4" top={16}>
      <VipUpItem
        levelLabels={[crest, level]}
        fullLevelNode={full}
        nextLevelNode={ahead}
        missingLabel={missing}
        nextLevelLabel={next}
        progressBar={bar}
        progressLabel={points}
        rechargeBtn={recharge}
      />
      <Picture of="crown" size={150} x={172} y={52}>
        <Title ref={crest} color="news" size={58} width={110} y={-56} />
      </Picture>
      <Line {...left} y={100}>
        <Snug text="vip015" size={34} width={270} />
        <Snug name="level" ref={level} color="news" size={40} width={56} />
      </Line>
      <Title ref={full} text="vip013" size={24} width={330} x={-246} y={36} align="left" />
      <Box ref={ahead}>
        <Line {...left} y={52}>
          <Snug text="vip016" size={22} width={220} />
          <Snug name="missing" ref={missing} color="news" size={25} width={100} />
        </Line>
        <Line {...left} y={20}>
          <Snug text="vip017" size={22} width={280} />
          <Snug ref={next} color="news" size={25} width={40} />
        </Line>
      </Box>
      <Progress ref={bar} textRef={points} color="yellow" width={330} x={-82} y={-26} />
      <Line bottom={24} height={62} gap={16}>
        <TextButton
          name="vipShop"
          text="vip005"
          color="blue"
          width={240}
          onClick={on(VipUpItem, 'vipShopClick')}
        />
        <TextButton
          name="recharge"
          ref={recharge}
          text="vip006"
          width={240}
          onClick={on(VipUpItem, 'rechargeClick')}
        />
      </Line>
    </Picture>
  )
}

/**
 * The Picture inside LongList is the pattern for one privilege, with its own PrivilegeRow. Its
 * words span 80 to 390 and its value starts at 540 - 20 - 124 = 396, so only 6 lie between them.
 */
function Privileges({ ref: page }: { ref: Ref<VipDownItem> }): Node {
  // The gift ref is made here but set on the card by Gift; VipDownItem can then reach the card as
  // well as the list.
  const [title, list, gift] = [ref(Label), ref(EntryList), ref(VipGiftBlock)]
  // These belong to the parts of a single privilege row, not to the page, and go to PrivilegeRow.
  const [icon, words, value, mark] = [ref(Sprite), ref(Label), ref(Label), ref(Node)]
  return (
    <Box name="vipDownItem" ref={page} {...FILL} top={326}>
      <VipDownItem titleLabel={title} list={list} gift={gift} />
      <Ribbon name="page" textRef={title} color="violet" width={340} top={10} />
      <LongList ref={list} width={552} top={84} bottom={8} gap={6}>
        <Picture name="privilege" of="kit/row" width={540} height={74}>
          <PrivilegeRow icon={icon} des={words} add={value} newMark={mark} />
          <Picture ref={icon} size={50} left={16} y={3} />
          <Name ref={words} size={24} left={80} width={310} y={3} align="left" />
          <Value ref={value} color="good" width={124} right={20} y={3} align="right" />
          <NewTag ref={mark} text="118733" x={-236} y={22} scale={0.85} />
        </Picture>
      </LongList>
      <Gift ref={gift} />
    </Box>
  )
}

/**
 * The card starts inactive. A tap on it calls lookGiftPop, while both buttons on top of it call
 * chargeClick, so that method is reached from the grey button too.
 */
function Gift({ ref: gift }: { ref: Ref<VipGiftBlock> }): Node {
  const [title, level, oldPrice, price] = [ref(Label), ref(Label), ref(Label), ref(Label)]
  // Two forms of one button in the same place. The buy button has a fixed text, while the grey one
  // has only a label, passed to VipGiftBlock as greyLabel.
  const [buy, grey, greyLabel] = [ref(Node), ref(Node), ref(Label)]
  // Shared so that both buttons cover the same spot. They start at 544 - 16 - 160 = 368; the price
  // column, centred at 272 + 20 = 292 and 130 wide, ends at 357.
  const key = { width: 160, right: 16 }
  return (
    <Picture name="gift" ref={gift} of="kit/row_gold" width={544} height={150} bottom={12} active={false}>
      <VipGiftBlock
        titleLabel={title}
        levelLabel={level}
        oldPriceLabel={oldPrice}
        priceLabel={price}
        buyBtn={buy}
        greyBtn={grey}
        greyLabel={greyLabel}
      />
      <Button clickEvents={[on(VipGiftBlock, 'lookGiftPop')]} />
      <Picture of="gift" size={100} left={14}>
        <Title ref={level} size={34} width={60} y={-26} />
      </Picture>
      <Name ref={title} size={22} left={124} width={240} y={50} align="left" />
      <Name text="vip018" size={22} left={124} width={240} y={22} align="left" />
      <Value text="vip019" size={20} left={124} width={100} y={-10} align="left" />
      <Chip textRef={oldPrice} struck={true} x={20} y={-10} width={130} />
      <Value text="vip020" size={20} left={124} width={100} y={-42} align="left" />
      <Value ref={price} width={130} x={20} y={-42} />
      <TextButton name="buyGift" ref={buy} text="vip021" {...key} onClick={on(VipGiftBlock, 'chargeClick')} />
      <Picture name="greyGift" ref={grey} of="kit/button_grey_m" {...key}>
        <Button clickEvents={[on(VipGiftBlock, 'chargeClick')]} />
        <Title ref={greyLabel} width={138} y={3} />
      </Picture>
    </Picture>
  )
}
