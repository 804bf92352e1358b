/*
 * Builds a dialog that shows a shard count and lists three routes, followed by a button that
 * closes it. The HeroGetPatchPopup component receives the purse and a node for each route, so a
 * row can be reached separately from its click handler.
 */
import { Body, Dialog, Name, TextButton } from '#/assets/kit'
import { Route, Shard } from '#/assets/kit/hero/parts'
import { Node, on, prefab, ref } from '@/engine'
import { HeroGetPatchPopup } from '@/features/heroes/shards/HeroGetPatchPopup'
import { ShardPurse } from '@/features/heroes/widgets/ShardPurse'

export default prefab(() => {
  // The recruit and featured rows have separate nodes but share the onRecruitClick handler, and
  // neither passes an extra argument. A change to that handler therefore affects both.
  const [purse, gifts, recruit, featured] = [ref(ShardPurse), ref(Node), ref(Node), ref(Node)]
  return (
    <Dialog name="HeroGetPatchPopup" title="hero_UI030" fit={true} gap={12}>
      <HeroGetPatchPopup purse={purse} giftRoute={gifts} recruitRoute={recruit} superRoute={featured} />
      <Shard ref={purse} counted={true} width={96} />
      <Body text="hero_UI063" />
      <Name text="hero_UI031" width={480} />
      <Route
        name="gifts"
        ref={gifts}
        icon="gift"
        title="102093"
        onClick={on(HeroGetPatchPopup, 'onGotoLibaoClick')}
      />
      <Route
        name="recruit"
        ref={recruit}
        icon="ticketHero"
        title="building_name2601"
        onClick={on(HeroGetPatchPopup, 'onRecruitClick')}
      />
      <Route
        name="featured"
        ref={featured}
        icon="crown"
        title="activityhero_001"
        onClick={on(HeroGetPatchPopup, 'onRecruitClick')}
      />
      <TextButton text="102252" onClick={on(HeroGetPatchPopup, 'close')} />
    </Dialog>
  )
})
