import { Body, Inset, List, Name, Picture, PriceButton, Quiet, Value } from '#/assets/kit'
import { Fact, TileCard, TilePopup, TileTools } from '#/assets/kit/tilePopup'
import PropItem from '#/assets/ko_prefab/item/PropItem'
import { Label, Node, on, prefab, ref, Sprite } from '@/engine'
import { WorldMapEnemyComponent } from '@/features/world/popups/WorldMapEnemyComponent'

const HEIGHT = 440

export default prefab(() => {
  const [name, level, power, place] = [ref(Label), ref(Label), ref(Label), ref(Label)]
  const [cost, time, desc, icon] = [ref(Label), ref(Label), ref(Label), ref(Sprite)]
  const [around, drops, favorite] = [ref(Node), ref(Node), ref(Node)]
  const popup = (
    <WorldMapEnemyComponent
      closeNode={around}
      nameLabel={name}
      levelLabel={level}
      powerLabel={power}
      posLabel={place}
      costLabel={cost}
      timeLabel={time}
      descLabel={desc}
      icon={icon}
      resparent={drops}
      resitem={PropItem}
      favoriteBtnNode={favorite}
    />
  )
  return (
    <TilePopup name="WorldUIEnemy" popup={popup} closeRef={around} height={HEIGHT}>
      <TileCard height={HEIGHT}>
        <Inset width={108} height={108} x={-164} y={146}>
          <Picture ref={icon} name="icon" width={96} height={96} />
        </Inset>
        <Quiet ref={place} size={18} width={128} x={-164} y={78} />
        <Name ref={name} size={29} width={310} x={-92} y={166} align="left" />
        <Fact text="102214" valueRef={level} x={-92} y={108} width={110} />
        <Fact text="102480" valueRef={power} x={40} y={108} width={170} />
        <Body ref={desc} size={20} smallest={16} width={432} height={54} y={36} />
        <Inset width={432} height={104} y={-50}>
          <List name="drops" contentRef={drops} across={true} gap={8} width={560} height={130} scale={0.75} />
        </Inset>
        <Picture of="clock" size={36} x={-198} y={-158} />
        <Value ref={time} size={24} width={130} x={-172} y={-158} align="left" />
        <PriceButton
          name="attack"
          text="102535"
          color="red"
          icon="bolt"
          priceRef={cost}
          x={96}
          y={-158}
          onClick={on(WorldMapEnemyComponent, 'onBtnClickAtack')}
        />
        <TileTools onShare={on(WorldMapEnemyComponent, 'chatLinkShareClick')} favoriteRef={favorite} />
      </TileCard>
    </TilePopup>
  )
})
