/*
 * Builds the dialog for choosing a hero to march. The popup component gets the list's content node
 * and a card prefab to fill it with, plus two nodes that stand outside the list: the take-out card
 * and the academy button. A tap on a listed card goes to that card's own HeroItem, while the other
 * two report to the popup.
 */
import { Dialog, HeroCard, List, Picture, TextButton } from '#/assets/kit'
import { BoundHeroCard } from '#/assets/kit/heroItem'
import { Node, on, prefab, ref } from '@/engine'
import { HeroSelectMarchPopup } from '@/features/battle/panel/HeroSelectMarchPopup'
import { HeroItem } from '@/ui/items/HeroItem'

/**
 * Shared by the listed cards and the take-out card, so they match in size. Four cards and three
 * gaps of 8 take 504 of the list's 516.
 */
const WIDTH = 120
const card = prefab(() => <BoundHeroCard width={WIDTH} onClick={on(HeroItem, 'onSelectMarchHeroClick')} />)

export default prefab(() => {
  // The take-out card starts inactive, so it stays out of sight until something switches it on.
  const [content, academy, cancel] = [ref(Node), ref(Node), ref(Node)]
  return (
    <Dialog name="HeroSelectMarchPopup" title="hero_UI013" icon="cap" height={660}>
      <HeroSelectMarchPopup content={content} item={card} cancelItem={cancel} getHeroBtnNode={academy} />
      <List grid={true} gap={8} width={516} sides={4} top={30} bottom={16} contentRef={content} />
      <HeroCard
        name="takeOut"
        ref={cancel}
        active={false}
        width={WIDTH}
        quality={1}
        title="hero_UI067"
        onClick={on(HeroSelectMarchPopup, 'onCancelBtnClick')}
      >
        <Picture of="kit/minus" size={64} y={10} />
      </HeroCard>
      <TextButton
        name="academy"
        ref={academy}
        text="building_name2601"
        size="l"
        width={320}
        onClick={on(HeroSelectMarchPopup, 'onGetHeroBtnClick')}
      />
    </Dialog>
  )
})
