/*
 * Lays out the larger settings dialog: sound, language, a musician, and a column with the title,
 * community links and version. The language list is a panel of its own over the lower half, bound
 * to m_languageList so that the window can open and close it. Its grid is empty until the window
 * fills it from the item prefab.
 */
import { Column, Figure, Grid, Picture, prefab, Row, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UISettingNew } from '@game/ui/UISetting/UISettingNew';
import { Action, Dialog, OPTION_STEP, Option, Part, QUIET, SoundOptions } from '../kit';
import languageItem from '../UI_Items/UISettingNewLanguageItem';

const INNER = 530;
/**
 * The seam and the musician share this height, so she stands on the line; move both together.
 */
const FLOOR = -290;

export default prefab(UISettingNew, (ui) => {
  ui.m_languageItemPrefab = languageItem;
  // The language option takes the third place, two steps below the 228 where the sound options
  // start, and the list hangs 52 below it by its upper edge. The grid's y of -131 is half of the
  // list's 262, which centres it, as the origin lies at the top. The list comes last in order to
  // cover the musician and the column. The negative scale of the musician mirrors her.
  return (
    <Dialog width={630} height={690} title={t('Extra.setting')} bindClose={[ui, 'm_closeBtn']}>
      <SoundOptions ui={ui} y={228} width={INNER} />
      <Option
        icon="main:language"
        text={t('setting.changeLanguage')}
        y={228 - OPTION_STEP * 2}
        width={INNER}
        bind={[ui, 'm_languageBtn']}
      >
        <Text
          x={-12}
          anchor={[1, 0.5]}
          width={180}
          height={50}
          size={28}
          align="right"
          ink={QUIET}
          bind={[ui, 'm_languageLabel']}
        />
        <Picture name="arrow" x={30} width={34} height={34} frame="main:arrow" bindNode={[ui, 'm_languageArrow']} />
      </Option>
      {/* Madam Earworm, who is pleased when the player turns the music on. */}
      <Part of="seam" y={FLOOR} width={INNER - 40} height={4} />
      <Figure x={-166} y={FLOOR} scale={[-0.54, 0.54]} figure="Actors/pipa" playing="idle" bind={[ui, 'm_musician']} />
      <Column name="about" x={84} y={-168} width={340} height={230} gap={12} justify="center" resizes={false}>
        <Picture name="title" width={288} height={108} bind={[ui, 'm_titlePicture']} />
        <Row name="community" height={80} gap={16} bindNode={[ui, 'm_community']}>
          <Action name="facebook" kind="second" size="S" text="Facebook" bind={[ui, 'm_fackBookBtn']} />
          <Action name="discord" kind="second" size="S" text="Discord" bind={[ui, 'm_discordBtn']} />
        </Row>
        <Text width={340} height={30} size={24} ink={QUIET} bind={[ui, 'm_versionLabel']} />
      </Column>
      <Part
        of="panel_inset"
        name="languages"
        anchor={[0.5, 1]}
        y={228 - OPTION_STEP * 2 - 52}
        width={INNER}
        height={262}
        bindNode={[ui, 'm_languageList']}
      >
        <Grid y={-131} columns={2} gap={12} rowGap={12} bind={[ui, 'm_languageItems']} />
      </Part>
    </Dialog>
  );
});
