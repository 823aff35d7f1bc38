/*
 * Lays out the ranking window: tabs above, and an inset panel with a canvas view in which the
 * lists are drawn. The invite button starts hidden and is left to the window to show.
 */
import { Box, CanvasView, prefab } from '@engine';
import { t } from '@game/Common/i18n';
import { miniGame } from '@game/Common/miniGame';
import { UIRank } from '@game/ui/UIRank/UIRank';
import { Action, Dialog, Part, Person, Tabs } from '../kit';

const HEIGHT = 1000;
/**
 * The panel around it is 20 wider and 16 higher, which leaves a rim of 10 and 8.
 */
const VIEW = { width: 580, height: 744 };

export default prefab(UIRank, (ui) => {
  // The friends box below carries this same view, so it must be set before the tree is built.
  ui.m_view = new CanvasView();
  // Appended last and just where the platform has contacts, so level and arena keep the places 0
  // and 1 either way.
  const contacts = { text: t('Extra.Friendaddressbook') };
  return (
    <Dialog
      height={HEIGHT}
      title={t('caption.ranks')}
      guests={{ who: <Person who="rank" x={190} y={HEIGHT / 2 + 4} scale={0.5} trick="win" rest={5} />, room: 150 }}
      bindClose={[ui, 'm_closeBtn']}
    >
      <Tabs
        y={HEIGHT / 2 - 108}
        width={600}
        items={[
          { text: t('Extra.level') },
          { text: t('arena.title') },
          ...(miniGame()?.friends?.hasContacts ? [contacts] : []),
        ]}
        bind={[ui, 'm_tabs']}
      />
      <Part of="panel_inset" y={-64} width={VIEW.width + 20} height={VIEW.height + 16}>
        <Box name="friends" {...VIEW} has={[ui.m_view]} />
      </Part>
      <Action
        size="L"
        y={-HEIGHT / 2}
        text={t('rank.invite')}
        icon="main:share"
        active={false}
        bind={[ui, 'm_inviteBtn']}
      />
    </Dialog>
  );
});
