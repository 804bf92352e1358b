/*
 * Builds the hero list screen, with owned heroes in one grid, the others in a second grid below,
 * and a recruit button carrying a red point. The grids start empty; HeroListPopup receives them
 * together with two card prefabs, one for each group. Both prefabs come from the same card
 * function, which varies the marks and removes what does not apply.
 */
import {
  Box,
  Chip,
  CornerTag,
  FILL,
  Grid,
  List,
  Paper,
  RedPoint,
  Ribbon,
  Screen,
  TextButton,
  Title,
} from '#/assets/kit'
import { BoundHeroCard } from '#/assets/kit/heroItem'
import { pulse } from '#/assets/motion/clips'
import { Animation, Label, Node, on, prefab, ref } from '@/engine'
import { HeroListPopup } from '@/features/heroes/list/HeroListPopup'
import { HeroItem } from '@/ui/items/HeroItem'

const [WIDTH, GAP] = [168, 14]
/**
 * Exactly three cards and the two gaps between them: 3 * 168 + 2 * 14 = 532, which fits the list
 * width of 560. Widening a card without checking this sum can push the grid past the list.
 */
const ROW = 3 * WIDTH + 2 * GAP

/**
 * Builds a card for either group. The result is one node with a HeroItem on it, and the click goes
 * to that component.
 */
function card(isOwned: boolean) {
  const [mark, point, away, shards] = [ref(Node), ref(Node), ref(Node), ref(Label)]
  // The same pulsing tag is bound under a different field in each case: as the star-rise mark on
  // an owned hero, as the recruit mark otherwise. The away and shards refs are each attached in
  // one case only, so they are passed only there.
  const marks = isOwned
    ? { canStarRiseNode: mark, isMarch: away }
    : { canRecruitNode: mark, patchCnt: shards }
  const node: Node = (
    <BoundHeroCard
      width={WIDTH}
      marks={{ ...marks, tipNode: point }}
      onClick={on(HeroItem, 'onHeroDetaiClick')}
    >
      {isOwned ? (
        <Chip ref={away} text="hero_marching" y={16} width={120} />
      ) : (
        <Title ref={shards} size={22} width={100} y={-38} />
      )}
      <Box ref={mark} width={128} height={28} y={40}>
        <Animation defaultClip={pulse('mark')} playOnLoad={true} />
        <CornerTag text={isOwned ? 'hero_UI017' : 'hero_UI016'} color="green" scale={0.8} />
      </Box>
      <RedPoint ref={point} x={58} y={82} scale={0.8} />
    </BoundHeroCard>
  )
  // A hero still to be won has neither a level nor stars.
  const item = node.getComponent(HeroItem)!
  // The level's parent must be switched off before the field is cleared, because it is reached
  // through item.level. Afterwards both fields are null, so code in HeroItem that uses them has to
  // allow for that.
  if (!isOwned) {
    item.level!.node.parent!.active = false
    item.level = item.starNode = null
  }
  return node
}

const haveItem = prefab(() => card(true))
const notHaveItem = prefab(() => card(false))

export default prefab(() => {
  // Each group has a heading and a grid, passed separately so that a heading can be hidden along
  // with its empty grid. Free is the red point on the recruit button.
  const [haveTitle, have, notHaveTitle, notHave, free] = [
    ref(Node),
    ref(Node),
    ref(Node),
    ref(Node),
    ref(Node),
  ]
  return (
    <Screen name="HeroListPopup" title="hero_list" icon="cap">
      <HeroListPopup
        haveTitle={haveTitle}
        haveContent={have}
        haveItem={haveItem}
        notHaveTitle={notHaveTitle}
        notHaveContent={notHave}
        notHaveItem={notHaveItem}
        freeTipNode={free}
      />
      <Paper {...FILL} bottom={96}>
        <List width={560} top={10} bottom={10} gap={14} ends={10}>
          <Ribbon ref={haveTitle} text="hero_UI014" color="blue" width={320} />
          <Grid name="have" ref={have} width={ROW} gap={GAP} />
          <Ribbon ref={notHaveTitle} text="hero_UI015" color="violet" width={320} />
          <Grid name="notHave" ref={notHave} width={ROW} gap={GAP} />
        </List>
      </Paper>
      <TextButton
        name="recruit"
        text="building_name2601"
        icon="ticketHero"
        size="l"
        width={440}
        bottom={6}
        onClick={on(HeroListPopup, 'onRecruitBtnClick')}
      >
        <RedPoint ref={free} />
      </TextButton>
    </Screen>
  )
})
