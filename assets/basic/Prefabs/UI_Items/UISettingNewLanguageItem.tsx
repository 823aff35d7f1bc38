/*
 * Makes a card with a language's name tappable; the tap area is 80 high, 4 more than the card
 * drawn in it.
 */
import { prefab, Tap, Text } from '@engine';
import { UISettingNewLanguageItem } from '@game/ui/UISetting/UISettingNewLanguageItem';
import { Part } from '../kit';

export default prefab(UISettingNewLanguageItem, (item) => (
  <Tap name="UISettingNewLanguageItem" width={244} height={80} bind={[item, 'm_button']}>
    <Part of="card" width={244} height={76} />
    <Text width={210} height={56} size={30} bind={[item, 'm_nameLabel']} />
  </Tap>
));
