/*
 * Builds the dialog for taking over a new building, either by buying it or by fighting for it.
 * House, school icon and description are children of the valley picture, so their places count
 * from its centre and they move along with it. The buy and fight buttons share one spot and are
 * both built active, so just one of them should be on show at a time.
 */
import { SNOW } from '@art/palette';
import { Picture, prefab, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { LeisureTipType } from '@game/NewGuide/NewGuideUtils';
import { UIBuildingOccupy } from '@game/ui/UITerritory/UIBuildingOccupy';
import { Action, Dialog, Finger } from '../kit';

/**
 * Leaves 50 on both sides of the dialog's 660.
 */
const INNER = 560;

/**
 * The price "0" is a starting text, while the fight button has a word and a sword in the place of
 * a price.
 */
export default prefab(UIBuildingOccupy, (ui) => (
  <Dialog
    width={660}
    height={730}
    bindTitle={[ui, 'm_buildingNameLabel']}
    bindClose={[ui, 'm_closeBtn']}
    bindPanel={[ui, 'm_mainPanel']}
  >
    <Picture name="valley" y={74} width={INNER} height={390} frame="building:valley">
      <Picture name="house" y={34} scale={0.72} bind={[ui, 'm_buildingModel']} />
      <Picture name="school" x={-INNER / 2 + 44} y={150} width={60} height={60} bind={[ui, 'm_jobTypeIcon']} />
      <Text y={-166} width={INNER - 40} height={38} size={25} ink={SNOW} bind={[ui, 'm_funcLabel']} />
    </Picture>
    <Text y={-150} width={INNER} height={40} size={28} text={t('Extra.occupy')} />
    <Action size="L" y={-242} width={300} text={t('Extra.occupyBuy')} price="0" bind={[ui, 'm_buyBtn']} />
    <Action
      name="fightBtn"
      kind="second"
      size="L"
      y={-242}
      width={270}
      text={t('Extra.occupyFight')}
      price={t('Extra.fight')}
      priceIcon="main:sword"
      bind={[ui, 'm_fightBtn']}
    />
    <Finger tips={[LeisureTipType.BattleBuild]} bind={[ui, 'finger_spriteAnim']} />
  </Dialog>
));
