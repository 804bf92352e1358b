/*
 * Builds two strips that announce alliance welfare, one for help and one for gifts. Each strip
 * pairs an AllianceWelfareComponent, told its kind through `showType`, with a WelfareCard that
 * holds the head, name, text and reward. Tapping the strip calls the component's reward handler.
 */
import { Body, Box, Column, Name, Picture, Quiet, RedPoint, Title } from '#/assets/kit'
import { welfareParts } from '#/assets/kit/alliance/welfare'
import { PlayerHead } from '#/assets/kit/playerHead'
import { AllianceWelfareType } from '@/data/alliance'
import { Button, Node, on, prefab, ref } from '@/engine'
import { AllianceWelfareComponent } from '@/features/allianceHelp/welfare/AllianceWelfareComponent'
import { WelfareCard } from '@/features/allianceHelp/welfare/WelfareCard'

/** One strip for each kind of welfare. They stack upwards from the quest bubble. */
export default prefab(() => (
  <Column y={56} anchorY={0} gap={0} width={332}>
    <Strip name="helpStrip" kind={AllianceWelfareType.Help} />
    <Strip name="giftStrip" kind={AllianceWelfareType.FakeGift} />
  </Column>
))

/**
 * The picture starts inactive and fills two refs at once: `total` as its node and `card` as the
 * WelfareCard on it. The component sits on the outer column instead, so it stays active while the
 * strip is hidden and can still switch it on through `totalNode`. Moving it inside the picture
 * would put it to sleep together with the strip.
 */
function Strip({ name, kind }: { name: string; kind: AllianceWelfareType }): Node {
  const [total, card, parts] = [ref(Node), ref(WelfareCard), welfareParts()]
  return (
    <Column gap={0}>
      <AllianceWelfareComponent showType={kind} totalNode={total} card={card} />
      <Picture name={name} ref={[total, card]} of="kit/row_blue" width={332} height={84} active={false}>
        <WelfareCard {...parts} />
        <Button clickEvents={[on(AllianceWelfareComponent, 'onClickRewardBtn')]} />
        <PlayerHead ref={parts.headSpr} width={62} x={-124} y={3} />
        <Name ref={parts.nameLabel} size={21} width={170} x={-84} y={22} align="left" />
        <Body
          ref={parts.descLabel}
          size={18}
          smallest={14}
          width={170}
          height={40}
          x={-84}
          y={-10}
          align="left"
        />
        <Box x={110} y={3}>
          <Quiet text="102646" size={16} width={76} y={27} />
          <Picture ref={parts.itemSpr} of="coins" size={48} y={-2} />
          <Title ref={parts.itemNumLabel} size={20} width={72} y={-22} />
        </Box>
        <RedPoint />
      </Picture>
    </Column>
  )
}
