import { tones } from '@art/palette';
import { type Bind, Box, Figure, type Node, Picture, prefab, Scroll, Tap, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { Blink } from '@game/ui/UIJianghu/Blink';
import { FILTERS, filterName, UIDispatchExploerDialog } from '@game/ui/UIJianghu/UIDispatchExploerDialog';
import { Action, type Amount, GOOD, Hall, Part, Price } from '../kit';
import scout from '../UI_Items/Jianghu/UIDispatchExploerItem';

const SHEET = { width: 682, height: 826, y: -168 };
const INNER = SHEET.width - 68;
/** Height on the usual screen, from its upper edge, as the middle sees it. */
const down = (y: number) => 667 - y;
/** Where the team stands: on the roller. */
const ROLLER = down(404);

/** What the team adds to one kind of finds. */
function Gain({
  text,
  icon,
  place,
  bind,
}: {
  text: string;
  icon: string;
  place: number;
  bind: Bind<UIDispatchExploerDialog, Amount>;
}): Node {
  const half = INNER / 2 + 8;
  return (
    <Box name="gain" x={-INNER / 2 + half * (place % 2)} y={down(518 + 48 * Math.floor(place / 2))}>
      <Picture x={20} width={42} height={42} frame={icon} />
      <Text
        anchor={[0, 0.5]}
        x={48}
        width={158}
        height={46}
        align="left"
        size={23}
        ink={tones.lacquer.base}
        text={text}
      />
      <Price x={half - 66} icon="" size={26} letters={{ ink: GOOD }} bind={bind} />
    </Box>
  );
}

/** Pairs of eyes in the dark hill, which only long phones see. */
const BELOW = [
  [-190, -730, 1],
  [90, -810, 1.3],
  [250, -740, 0.8],
] as const;

export default prefab(UIDispatchExploerDialog, (ui) => {
  ui.m_exploerItemPrefab = scout;
  const { m_meeting: meeting } = ui;
  return (
    <Hall
      name="UIDispatchExploerDialog"
      picture="Textures/jianghu/tomb_mouth"
      title={t('Extra.sendHero')}
      titleWidth={310}
      bindClose={[ui, 'm_closeBtn']}
    >
      <Box name="meeting" y={ROLLER} has={[meeting]}>
        {[0, 1, 2, 3, 4].map((place) => (
          <Picture
            name="footprints"
            y={14}
            frame="Textures/jianghu/footprints"
            bindNode={[meeting.m_footprints, place]}
          />
        ))}
        {[0, 1, 2, 3, 4].map((place) => (
          <Figure name="hero" active={false} playing="idle" bind={[meeting.m_heroes, place]} />
        ))}
      </Box>
      {BELOW.map(([x, y, scale]) => (
        <Picture x={x} y={y} scale={scale} frame="Textures/jianghu/tomb_eyes" has={[new Blink()]} />
      ))}
      <Part of="sheet" y={SHEET.y} width={SHEET.width} height={SHEET.height} />
      <Text
        anchor={[1, 0.5]}
        x={-24}
        y={down(470)}
        width={270}
        height={40}
        align="right"
        size={27}
        text={t('Extra.exploreTime')}
      />
      <Part of="pill" x={94} y={down(470)} width={206} height={48}>
        <Picture x={-78} width={42} height={42} frame="main:clock" />
        <Text x={20} width={150} height={42} size={30} ink={tones.gold.lt} bind={[ui, 'm_timeLabel']} />
      </Part>
      <Gain
        place={0}
        icon="main:ico_pocke_coin"
        text={t('Extra.silverCoinIncome')}
        bind={[ui, 'm_silverCoinIncomeLabel']}
      />
      <Gain place={1} icon="main:shard" text={t('Extra.heroFragments')} bind={[ui, 'm_heroFragmentsLabel']} />
      <Gain place={2} icon="main:ico_ingot_01" text={t('Extra.yuanbaoIncome')} bind={[ui, 'm_yuanbaoIncomeLabel']} />
      <Gain place={3} icon="main:ico_pocke_token" text={t('Extra.tokenIncome')} bind={[ui, 'm_tokenIncomeLabel']} />
      <Text
        anchor={[0, 0.5]}
        x={-INNER / 2}
        y={down(618)}
        width={390}
        height={40}
        align="left"
        size={28}
        bind={[ui, 'm_exploerNumLabel']}
      />
      <Scroll name="scouts" y={down(918)} width={INNER + 12} height={530} bind={[ui, 'm_scrollView']} />
      <Tap name="filter" x={INNER / 2 - 88} y={down(616)} width={176} height={60} bind={[ui, 'm_selectTypeBtn']}>
        <Part of="card" width={176} height={52} />
        <Text x={-14} y={2} width={112} height={38} size={27} bind={[ui, 'm_selectNameLabel']} />
        <Picture x={62} y={2} width={28} height={28} angle={180} frame="main:up" />
      </Tap>
      <Tap name="filters" width={750} height={1334} bind={[ui, 'm_selectNode']}>
        {FILTERS.map((quality, index) => (
          <Tap
            name="option"
            x={INNER / 2 - 88}
            y={down(616 + 62 * (index + 1))}
            width={176}
            height={60}
            bind={[ui.m_filters, index]}
          >
            <Part of="card_lit" width={176} height={56} />
            <Text y={2} width={150} height={38} size={27} text={filterName(quality)} />
          </Tap>
        ))}
      </Tap>
      <Action
        kind="second"
        size="L"
        x={-161}
        y={down(1252)}
        width={296}
        text={t('Extra.oneKeyChoose')}
        bind={[ui, 'm_oneKeySelectBtn']}
      />
      <Action
        size="L"
        x={161}
        y={down(1252)}
        width={296}
        text={t('Extra.confrimSend')}
        bind={[ui, 'm_confirmDispatchBtn']}
      />
    </Hall>
  );
});
