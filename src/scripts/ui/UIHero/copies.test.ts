/*
 * Checks how copies of heroes and shards are spent: on a star, in the exchange and on new heroes.
 * The tests open the real windows on a fresh game, call their handlers or emit clicks, and then
 * compare labels with what the player still owns. Every hero starts at zero copies, so each test
 * adds what it needs. The engine's clock moves only when a test runs it, which is how the delayed
 * closings are reached.
 */
import { ItemGoodsType } from '@content/kinds/goods';
import { director, random } from '@engine';
import { t } from '@game/Common/i18n';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { UIManager } from '@game/Managers/UIManager';
import { closeGame, openGame, show, whenOpen } from '@game/testing/windows';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import type { UIHeroStarDialog } from './UIHeroStarDialog';

/** An epic hero of the inner school, and two rare ones of it. */
const [DRIZZLE, MONK, INKY] = ['10002', '10004', '10013'];
const game = () => GameDataManager.Instance;
/**
 * Gives the counts in the order of the ids asked for, so one array compares several heroes at
 * once.
 */
const copies = (...ids: string[]) => ids.map((id) => game().HeroData.GetHeroNumByID(id));
let tips: ReturnType<typeof vi.spyOn>;

beforeEach(async () => {
  await openGame();
  // Whatever heroes the opened game brings would otherwise add to the counts below.
  for (const hero of Object.values(game().HeroData.GetHeroMap())) Object.assign(hero, { HeroNum: 0, HeroState: 0 });
  // Swallows the tips but records them, so a refusal can be read from the calls.
  tips = vi.spyOn(UIManager.Instance, 'ShowTips').mockImplementation(() => {});
  game().Yuanbao = 500;
  // The exchange and the shards may draw heroes by chance; a fixed seed makes the draw repeatable,
  // and afterEach puts the generator back.
  random.seed(3);
});
afterEach(async () => {
  random.replace();
  await closeGame();
});

describe('the window of the next star', () => {
  const open = () => show(WindowID.UIHeroStarDialog, { ItemID: DRIZZLE });
  const counts = (dialog: UIHeroStarDialog) =>
    dialog.m_slots.filter(({ node }) => node.active).map(({ m_countLabel }) => m_countLabel.text);

  beforeEach(() => {
    // An epic hero's second star takes one copy of her and two of rare heroes of her school.
    for (const [id, count] of [
      [DRIZZLE, 3],
      [MONK, 3],
      [INKY, 4],
    ] as const) {
      game().HeroData.AddHero(id, count);
    }
    // Brings the first star directly and takes no copies, so the dialog opens on the second star
    // with 3, 3 and 4 copies still there.
    game().HeroData.UpgradeHeroStar(DRIZZLE);
  });

  it('is filled by itself, pays once, and goes', async () => {
    const dialog = await open();
    expect([counts(dialog), dialog.m_upStarBtn.interactable]).toEqual([['1/1', '2/2'], true]);
    dialog.OnClickUpStarLv();
    expect(dialog.m_upStarBtn.interactable).toBe(false);
    // One of three copies of DRIZZLE is gone, and both rare places were paid by INKY, 4 down to 2,
    // while MONK keeps 3. The star cost 60 of the 500.
    expect([copies(DRIZZLE, MONK, INKY), game().Yuanbao]).toEqual([[2, 3, 2], 440]);
    expect(game().HeroData.GetHeroStarByID(DRIZZLE)).toBe(1105);
    director.run(1.1);
    expect(dialog.IsClosing).toBe(true);
  });

  it('lets the player say who pays: one tap frees a place, the next fills it', async () => {
    const dialog = await open();
    // The second slot starts out filled with INKY. The first tap on MONK empties it to 0/2, the
    // second puts two of his copies in, so INKY still has 4 at the end.
    dialog.OnClickSlot(1);
    dialog.OnClickCandidate(MONK);
    expect([counts(dialog)[1], dialog.m_upStarBtn.interactable]).toEqual(['0/2', false]);
    dialog.OnClickCandidate(MONK);
    expect(counts(dialog)[1]).toBe('2/2');
    dialog.OnClickUpStarLv();
    expect(copies(DRIZZLE, MONK, INKY)).toEqual([2, 1, 4]);
  });

  it('tells where copies come from when they are too few, and takes nothing', async () => {
    // Asks for more than there are, yet one copy stays. That last one does not count as payment.
    game().HeroData.ReduceHero(DRIZZLE, 9);
    const dialog = await open();
    expect([dialog.m_hintLabel.node.active, dialog.m_upStarBtn.interactable]).toEqual([true, false]);
    // Called directly, past the disabled button, so the handler itself has to refuse.
    dialog.OnClickUpStarLv();
    expect([tips.mock.calls, copies(DRIZZLE, MONK, INKY)]).toEqual([[[t('hero.notEnoughFragments')]], [1, 3, 4]]);
  });
});

describe('the exchange', () => {
  it('weighs copies up to the price of a wish and no further', async () => {
    game().HeroData.AddHero(MONK, 9);
    const dialog = await show(WindowID.UIHeroExchangeDialog);
    const tile = dialog.m_grid.node.children[0];
    dialog.OnClickExchange();
    expect(tips.mock.calls).toEqual([[t('hero.notEnoughFragments')]]);
    // A copy of MONK weighs 3. Four taps make 12, which covers the price of 10, and the last two
    // taps add nothing.
    for (let tap = 0; tap < 6; tap++) tile.emit('click');
    expect(dialog.m_scales.m_label.text).toBe('12/10');

    dialog.OnClickExchange();
    const question = await whenOpen(WindowID.UIHeroExchangeConfirmDialog);
    // Confirmed twice, by the method and by the button, but paid once: 9 copies less 4 leave 5.
    question.OnClickExchange();
    question.m_exchangeBtn.node.emit('click');
    expect(copies(MONK)).toEqual([5]);
    const { m_card } = await whenOpen(WindowID.UIExchangeSuccessDialog);
    expect([m_card.Quality, copies(m_card.ItemID), dialog.m_scales.m_label.text]).toEqual([4, [1], '0/10']);
  });

  it('empties the pan with every other wish, and tells a player without copies where they come from', async () => {
    game().HeroData.AddHero(MONK, 9);
    const dialog = await show(WindowID.UIHeroExchangeDialog);
    dialog.OnClickAutoChoose();
    expect([dialog.m_scales.m_label.text, dialog.m_nobody.active]).toEqual(['12/10', false]);
    // Choosing the second wish changes the price to 15 and must not carry over the copies laid
    // down for the first.
    dialog.m_ScrollOption.scrollTo(1, true);
    expect(dialog.m_scales.m_label.text).toBe('0/15');
    game().HeroData.ReduceHero(MONK, 9);
    // Shown again while open, the dialog held in the variable is the one that has to refresh.
    await show(WindowID.UIHeroExchangeDialog);
    expect(dialog.m_nobody.active).toBe(true);
  });
});

it('shards bring as many heroes as they pay for, and a glance is due to them', async () => {
  const EPIC_SHARD = 410006;
  game().AddItem(ItemGoodsType.HeroFragments_purple, 65);
  const dialog = await show(WindowID.UIFragmentsInfoDialog, { ItemID: EPIC_SHARD });
  expect(dialog.m_progressLabel.text).toBe('2/2');
  // With the amount at its least, using the shards gives a tip and takes none of the 65.
  dialog.m_minBtn.node.emit('click');
  dialog.OnClickUseBtn();
  expect([dialog.m_progressLabel.text, tips.mock.calls.length, game().GetItemNum(EPIC_SHARD)]).toEqual(['0/2', 1, 65]);
  dialog.m_maxBtn.node.emit('click');
  dialog.OnClickUseBtn();
  const reward = await whenOpen(WindowID.UIFragmentsRewardDialog);
  // Two heroes at 30 shards each leave 5 of 65.
  expect([reward.m_grid.node.childCount, game().GetItemNum(EPIC_SHARD)]).toEqual([2, 5]);
  reward.OnClickArea();
  // A tap right after opening is ignored, so that the heroes cannot be dismissed unseen. After 1.1
  // seconds the same tap closes the window.
  expect(reward.IsClosing).toBe(false);
  director.run(1.1);
  reward.OnClickArea();
  expect(reward.IsClosing).toBe(true);
});
