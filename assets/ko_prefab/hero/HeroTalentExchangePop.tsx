/*
 * Shows a hero's present talent beside a new one and lets the player decide what to do next. Below
 * the two columns stand two groups of buttons, comprehend and roll, each under a node that the
 * component holds, so a whole group can be switched at once. Every button reports to the same
 * component, and in both groups one of them simply calls close.
 */
import { Box, Inset, Line, Name, Paper, Picture, Quiet, Snug, TextButton, Value } from '#/assets/kit'
import { Feast } from '#/assets/kit/feast'
import { Shard } from '#/assets/kit/hero/parts'
import { Rerolls, TalentColumn } from '#/assets/kit/hero/talents'
import { Label, Node, on, prefab, ref } from '@/engine'
import { HeroTalentExchangePop } from '@/features/heroes/talents/HeroTalentExchangePop'
import { TalentView } from '@/features/heroes/talents/TalentView'
import { ShardPurse } from '@/features/heroes/widgets/ShardPurse'
import { EffectTitlePrefab } from '@/ui/effects'

/**
 * Both groups place their main buttons with this, at x -140 and 140: the centres are 280 apart and
 * each is 266 wide, so 14 stays free. The groups share these places and would cover each other if
 * shown together. The const assertion keeps the size as the literal 'l' and not any string.
 */
const KEY = { size: 'l', width: 266, y: -190 } as const

export default prefab(() => {
  // Gain is the green number under the new talent, and the purse is the shard count under the
  // again button. Both lie inside the comprehend group and disappear with it.
  const [title, purse, gain] = [ref(EffectTitlePrefab), ref(ShardPurse), ref(Label)]
  // Now and next also feed the loop that draws the columns: index 0 is now at x -148, index 1 is
  // next at 148. Swapping them there would put each talent under the other's heading.
  const [now, next, comprehend, reroll] = [ref(TalentView), ref(TalentView), ref(Node), ref(Node)]
  return (
    <Feast name="HeroTalentExchangePop" title={title}>
      <HeroTalentExchangePop
        title={title}
        nowView={now}
        newView={next}
        comprehendNode={comprehend}
        gain={gain}
        purse={purse}
        rerollNode={reroll}
      />
      <Paper width={560} height={390} y={70} />
      {[now, next].map((view, i) => (
        <Inset name={i ? 'next' : 'now'} width={220} height={260} x={i ? 148 : -148} y={114}>
          <Name text={i ? 'heroTalent_019' : 'heroTalent_018'} width={200} top={10} />
          <TalentColumn ref={view} width={200} y={-18} />
        </Inset>
      ))}
      <Picture of="next" size={56} y={114} />
      <Box name="comprehend" ref={comprehend}>
        <Value ref={gain} color="good" x={148} y={-38} />
        <Quiet text="heroTalent_017" size={22} width={520} y={-84} />
        <TextButton
          name="button"
          text="102252"
          color="blue"
          {...KEY}
          x={-140}
          onClick={on(HeroTalentExchangePop, 'close')}
        />
        <TextButton
          name="again"
          text="heroTalent_016"
          {...KEY}
          x={140}
          onClick={on(HeroTalentExchangePop, 'getOneMore')}
        />
        <Line x={140} y={-270}>
          <Snug text="102225" size={24} width={140} />
          <Shard ref={purse} counted={true} />
        </Line>
      </Box>
      <Box name="roll" ref={reroll}>
        <Quiet text="hero_talent_carries" size={22} width={520} y={-68} />
        <TextButton
          name="again"
          text="hero_talent_again"
          color="blue"
          {...KEY}
          x={-140}
          onClick={on(HeroTalentExchangePop, 'exchangeOneMore')}
        />
        <TextButton
          name="keep"
          text="hero_talent_keep"
          {...KEY}
          x={140}
          onClick={on(HeroTalentExchangePop, 'storeBtn')}
        />
        <Rerolls x={-140} y={-262} />
        <TextButton
          name="decline"
          text="hero_talent_old"
          color="blue"
          width={266}
          x={140}
          y={-272}
          onClick={on(HeroTalentExchangePop, 'close')}
        />
      </Box>
    </Feast>
  )
})
