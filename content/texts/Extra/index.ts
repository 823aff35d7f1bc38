import buildings from './buildings';
import dialogs from './dialogs';
import fights from './fights';
import heroes from './heroes';
import home from './home';
import jianghu from './jianghu';
import platform from './platform';
import shop from './shop';
import spare from './spare';
import tasks from './tasks';
import welfare from './welfare';

/** The fixed captions of the windows, by the screens that show them. */
export default {
  ...dialogs,
  ...buildings,
  ...home,
  ...heroes,
  ...fights,
  ...tasks,
  ...jianghu,
  ...welfare,
  ...platform,
  ...shop,
  ...spare,
};
