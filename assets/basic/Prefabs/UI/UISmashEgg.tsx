import { INK, SNOW, tones } from '@art/palette';
import { Box, Figure, Picture, prefab, Tap, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { StringUtils } from '@game/Common/StringUtils';
import { type Egg, prizesInside } from '@game/deeds/eggs';
import { BannerBelow } from '@game/ui/common/BannerBelow';
import { showGoods } from '@game/ui/common/goodsLooks';
import { EggStand } from '@game/ui/UIJianghu/EggStand';
import { Snores } from '@game/ui/UIJianghu/Snores';
import { UISmashEgg } from '@game/ui/UIJianghu/UISmashEgg';
import { Action, Caption, Goods, GoodsTile, Hall, onPicture, Part, Person, TITLE_FONT } from '../kit';

/** Height on the usual screen, from its upper edge, as the middle sees it. */
const down = (y: number) => 667 - y;

/** Where each egg lies, by the middle of its foot, and how large it is. */
const STANDS: Record<Egg, { x: number; y: number; size: number }> = {
  silver: { x: -232, y: down(914), size: 0.9 },
  gold: { x: 196, y: down(888), size: 1.3 },
};
const COLUMN = { silver: -190, gold: 178 };

function snoring({ size }: { size: number }) {
  const snores = new Snores();
  const letters = [
    [60, 150, 28],
    [84, 176, 36],
    [114, 206, 46],
  ].map(([x, y, height], index) => (
    <Text
      x={x * size}
      y={y * size}
      size={height}
      ink={SNOW}
      outline={{ color: INK, width: 4 }}
      text="Z"
      bindNode={[snores.signs, index]}
    />
  ));
  return { snores, letters };
}

function stand(ui: UISmashEgg, egg: Egg) {
  const item = new EggStand(egg);
  ui.m_stands[egg] = item;
  const { x, y, size } = STANDS[egg];
  const { snores, letters } = snoring({ size });
  return (
    <Box name={`${egg}Stand`} x={x} y={y}>
      <Picture y={-30 * size} frame={`egg:${egg}_stand`} />
      <Tap name={`${egg}Egg`} anchor={[0.5, 0]} width={200 * size} height={240 * size} bind={[ui.m_eggs, egg]}>
        <Box name="inside" has={[item]}>
          <Picture anchor={[0.5, 0]} y={-14 * size} bind={[item, 'm_picture']} />
          <Box name="snores" has={[snores]} bind={[item, 'm_snores']}>
            {letters}
          </Box>
        </Box>
      </Tap>
      <Figure
        name="burst"
        y={130 * size}
        scale={size}
        figure={`Effects/Egg_${egg}`}
        active={false}
        bind={[item, 'm_burst']}
      />
    </Box>
  );
}

/** What may be in an egg, with its amounts. */
function prizes(egg: Egg) {
  const list = prizesInside(egg);
  const step = Math.min(330 / list.length, 76);
  return (
    <Box name="prizes" x={COLUMN[egg]}>
      {list.map(({ id, amount }, index) => {
        const tile = <Goods y={8} size={58} />;
        showGoods(tile.getComponent(GoodsTile)!, id ?? 0, '');
        return (
          <Box x={(index - (list.length - 1) / 2) * step}>
            {tile}
            <Text
              y={-26}
              width={step - 2}
              height={28}
              size={22}
              ink={SNOW}
              outline={onPicture.outline}
              text={StringUtils.NumberFormatter(amount, 0)}
            />
          </Box>
        );
      })}
    </Box>
  );
}

function counter(ui: UISmashEgg, egg: Egg) {
  const isGold = egg === 'gold';
  return (
    <Box name={egg} x={COLUMN[egg]}>
      <Text
        y={down(1012)}
        width={300}
        height={52}
        size={38}
        font={TITLE_FONT}
        ink={isGold ? tones.gold.hi : SNOW}
        outline={{ color: '#3a100e', width: 5 }}
        text={t(isGold ? 'caption.goldEgg' : 'caption.silverEgg')}
      />
      <Action
        kind={isGold ? 'main' : 'claim'}
        y={down(1084)}
        width={264}
        text={isGold ? t('caption.smash') : ''}
        bind={[ui.m_buttons, egg]}
      />
      <Caption y={down(1150)} width={320} ink="#f6d9b0" bind={[ui.m_leftLabels, egg]} />
    </Box>
  );
}

export default prefab(UISmashEgg, (ui) => (
  <Hall
    name="UISmashEgg"
    picture="Textures/jianghu/egg_stall"
    title={t('Extra.luckyEgg')}
    has={[new BannerBelow()]}
    bindClose={[ui, 'm_closeBtn']}
  >
    {stand(ui, 'gold')}
    <Person who="anvil" x={-40} y={down(930)} scale={1.12} looks="right" bind={[ui, 'm_smith']} />
    {stand(ui, 'silver')}
    {counter(ui, 'silver')}
    {counter(ui, 'gold')}
    <Part of="panel_dark" y={down(1240)} width={710} height={124}>
      <Caption y={42} width={660} size={21} ink={tones.kraft.lt} text={t('caption.inside')} />
      <Box y={-14}>
        {prizes('silver')}
        {prizes('gold')}
      </Box>
    </Part>
  </Hall>
));
