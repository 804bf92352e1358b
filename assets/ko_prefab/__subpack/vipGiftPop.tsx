/*
 * Builds a small dialog for a VIP gift with a picture, a line for its contents and a buy button.
 * The line starts empty, and VipGiftPop gets it with the PropItem prefab. Title and button text
 * have no fixed id here and are set through refs.
 */
import { Body, Dialog, Line, Picture, TextButton } from '#/assets/kit'
import Cell from '#/assets/ko_prefab/item/PropItem'
import { Button, Label, Node, on, prefab, ref } from '@/engine'
import { VipGiftPop } from '@/features/vip/screen/VipGiftPop'

export default prefab(() => {
  const [title, content, buy, caption] = [ref(Label), ref(Node), ref(Button), ref(Label)]
  return (
    <Dialog name="vipGiftPop" titleRef={title} color="violet" width={540} fit={true}>
      <VipGiftPop titleLabel={title} content={content} cellPrefab={Cell} buyBtn={buy} buyLabel={caption} />
      <Picture of="gift" size={150} />
      <Body text="vip_gift_holds" size={24} width={440} height={34} />
      <Line ref={content} height={104} gap={14} />
      <TextButton
        name="buyBtn"
        ref={buy}
        textRef={caption}
        size="l"
        width={320}
        onClick={on(VipGiftPop, 'buyClick')}
      />
    </Dialog>
  )
})
