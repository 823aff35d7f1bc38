/*
 * Builds the dialog that asks whether a hero should move from one building to another. The old
 * house stands on the left and the new one on the right, with the hero and an arrow between them,
 * and the answer goes through the two buttons.
 */
import { type Bind, type Node, Picture, prefab, type Sprite, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIBuildingHeroReassign } from '@game/ui/UITerritory/UIBuildingHeroReassign';
import { Action, Dialog, HeroFace, Part } from '../kit';

/** The room for a building's picture, which is scaled to fit. */
const HOUSE = { width: 206, height: 206 };

function house(x: number, bind: Bind<UIBuildingHeroReassign, Sprite>): Node {
  const node = <Picture name="house" x={x} bind={bind} />;
  // The picture has no frame or size yet, so its scale can only be worked out once a frame has
  // given it one.
  node.on('resized', () => {
    // The smaller ratio keeps the whole picture inside the room: 412 by 300 gives min(0.5, 0.69) =
    // 0.5, so it is shown at 206 by 150. A picture smaller than the room is enlarged.
    node.scale = Math.min(HOUSE.width / node.width, HOUSE.height / node.height);
  });
  return node;
}

export default prefab(UIBuildingHeroReassign, (ui) => (
  <Dialog width={640} height={560} title={t('Extra.reassignTitle')} bindClose={[ui, 'm_closeBtn']}>
    <Text y={176} width={520} height={44} size={29} text={t('Extra.reassignDes')} />
    <Part of="panel" y={30} width={540} height={230}>
      {house(-168, [ui, 'm_fromBuilding'])}
      {house(168, [ui, 'm_toBuilding'])}
      <Picture name="way" y={-82} width={56} height={56} frame="main:arrow" />
      <HeroFace y={18} bind={[ui, 'm_heroItem']} />
    </Part>
    <Action kind="second" x={-134} y={-164} text={t('Extra.cancel')} bind={[ui, 'm_cancelBtn']} />
    <Action x={134} y={-164} text={t('Extra.confirm')} bind={[ui, 'm_confirmBtn']} />
  </Dialog>
));
