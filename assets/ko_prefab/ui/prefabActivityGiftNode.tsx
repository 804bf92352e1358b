/*
 * Builds the page of an activity gift: a stage with picture, texts and countdown, two preview
 * lists, and a row of packs with buy buttons. Small arrays drive the repeated parts, and the refs
 * made from them are matched to the widgets by index. ActivityGiftComponent receives all refs at
 * once, together with the item prefab.
 */
import { Box, FILL, IconButton, Inset, Line, List, Name, type Quality, Title } from '#/assets/kit'
import { Countdown } from '#/assets/kit/gifts/parts'
import { BuyButton, OfferCard, OfferStage } from '#/assets/kit/offers'
import { Label, Node, on, prefab, ref, Sprite } from '@/engine'
import { ActivityGiftComponent } from '@/features/gifts/activity/ActivityGiftComponent'
import { OfferCountdown } from '@/features/gifts/widgets/OfferCountdown'
import { OfferButton } from '@/features/offers/pay/OfferButton'
import itemPrefab from '../item/PropItem'

/**
 * Its length sets the number of cards, count labels and buy buttons. The place also numbers the
 * name and picture: quality 3 at place 0 becomes pack1 with event_boxes_1, so a fourth entry would
 * need a picture event_boxes_4.
 */
const QUALITIES: Quality[] = [3, 4, 5]
const PREVIEWS = ['convert_002', 'convert_003']

export default prefab(() => {
  // The keys are the property names of ActivityGiftComponent, since the object is spread into it.
  // The arrays are mapped from the same constants as the widgets below, so parts.cards[place]
  // exists for each place drawn.
  const parts = {
    picture: ref(Sprite),
    nameLabel: ref(Label),
    descLabel: ref(Label),
    countdown: ref(OfferCountdown),
    previews: PREVIEWS.map(() => ref(Node)),
    cards: QUALITIES.map(() => ref(Node)),
    countLabels: QUALITIES.map(() => ref(Label)),
    buyButtons: QUALITIES.map(() => ref(OfferButton)),
  }
  // Blocks are placed by fixed tops: the previews end at 330 + 170 = 500 and the packs start at
  // 514, so a taller preview line means moving the packs.
  return (
    <Box name="ActivityGift" {...FILL}>
      <ActivityGiftComponent {...parts} itemPrefab={itemPrefab} />
      <OfferStage
        top={18}
        quality={2}
        titleRef={parts.nameLabel}
        textRef={parts.descLabel}
        pictureRef={parts.picture}
      >
        <Countdown ref={parts.countdown} />
        <Title text="102202" size={26} bottom={24} />
        <IconButton
          name="detailBtn"
          icon="info"
          color="cream"
          left={26}
          bottom={28}
          onClick={on(ActivityGiftComponent, 'detailBtnClick')}
        />
      </OfferStage>
      <Line top={330} height={170} gap={12}>
        {PREVIEWS.map((caption, place) => (
          <Inset width={264} height={170}>
            <Name text={caption} size={23} width={240} top={12} />
            <List contentRef={parts.previews[place]} across={true} width={218} height={108} bottom={12} />
          </Inset>
        ))}
      </Line>
      <Line name="buyLayoutNode" top={514} height={236} gap={14}>
        {QUALITIES.map((quality, place) => (
          <OfferCard
            name={`pack${place + 1}`}
            ref={parts.cards[place]}
            quality={quality}
            titleRef={parts.countLabels[place]}
            picture={`exchange/event_boxes_${place + 1}`}
          >
            <BuyButton ref={parts.buyButtons[place]} size="s" width={148} bottom={18} />
          </OfferCard>
        ))}
      </Line>
    </Box>
  )
})
