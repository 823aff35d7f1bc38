import { pageWords } from './words';

/** A message of the game to the program that draws the ranks. */
interface Message {
  message: string;
  Level?: number;
  score?: number;
  data?: { uiType?: View; userData?: { nickName?: string } };
}

enum View {
  Towns = 1,
  Scores,
  Contacts,
}

/** In the page's own pixels; the game stretches the picture. */
const WIDTH = 580;
const HEIGHT = 744;
const ROW = 100;
const FONT = 'system-ui,sans-serif';
const MEDALS = ['#e0a93b', '#a9b4ba', '#b9794a'];

/** How far the made-up friends are ahead of the player: there is always one just within reach. */
const AHEAD = [6, 2, 1, -1, -3, -6];
const POINTS_IN_A_TOWN = 25;

const STANDING = 'pageStanding';

/** How far the player has come, as the host remembers it from one visit to the next. */
function readStanding(): { town: number; score: number } {
  try {
    return { town: 1, score: 0, ...JSON.parse(localStorage.getItem(STANDING) ?? '{}') };
  } catch {
    return { town: 1, score: 0 };
  }
}

interface Row {
  name: string;
  worth: number;
  isPlayer?: boolean;
}

/** The host's own program for ranks: the game only tells it what to show, and shows the picture that it draws. */
export class FriendRanks {
  readonly canvas = Object.assign(document.createElement('canvas'), { width: WIDTH, height: HEIGHT });
  private readonly standing = readStanding();

  readonly postMessage = ({ message, Level, score, data }: Message): void => {
    if (message === 'uploadLevel' && Level) this.standing.town = Level;
    if (message === 'uploadScore' && score !== undefined) this.standing.score = score;
    if (message.startsWith('upload')) this.remember();
    if (message === 'HideWindow_Rank') this.paper.clearRect(0, 0, WIDTH, HEIGHT);
    if (message === 'ShowWindow_Rank' && data?.uiType) this.draw(data.uiType, data.userData?.nickName);
  };

  private get paper(): CanvasRenderingContext2D {
    return this.canvas.getContext('2d')!;
  }

  private remember(): void {
    try {
      localStorage.setItem(STANDING, JSON.stringify(this.standing));
    } catch {
      // The standing can't be stored: the next visit begins with the next town.
    }
  }

  private rows(view: View, player: string): Row[] {
    const { friends, strangers } = pageWords();
    if (view === View.Contacts) return strangers.map((name) => ({ name, worth: 0 }));
    const { town, score } = this.standing;
    const [own, step] = view === View.Towns ? [town, 1] : [score, POINTS_IN_A_TOWN];
    const least = view === View.Towns ? 1 : 0;
    const others = friends.map((name, index) => ({ name, worth: Math.max(own + AHEAD[index] * step, least) }));
    return [{ name: player, worth: own, isPlayer: true }, ...others].sort((one, other) => other.worth - one.worth);
  }

  private draw(view: View, player = ''): void {
    const words = pageWords();
    const text = { [View.Towns]: words.town, [View.Scores]: words.score, [View.Contacts]: words.invited }[view];
    const { paper } = this;
    paper.clearRect(0, 0, WIDTH, HEIGHT);
    paper.textBaseline = 'middle';
    this.rows(view, player || words.player).forEach((row, index) => {
      const middle = 60 + index * (ROW + 4);
      paper.fillStyle = row.isPlayer ? '#f6dc9a' : '#f7eed9';
      paper.beginPath();
      paper.roundRect(4, middle - ROW / 2 + 3, WIDTH - 8, ROW - 6, 18);
      paper.fill();
      paper.strokeStyle = row.isPlayer ? '#b3392f' : '#c9b58f';
      paper.lineWidth = row.isPlayer ? 5 : 3;
      paper.stroke();
      this.medal(view === View.Contacts ? row.name.slice(0, 1) : String(index + 1), middle, index, view);
      this.write(row.name, 112, middle, 260, 30, 'left', '#2b211c');
      this.write(text.replace('%s', String(row.worth)), WIDTH - 28, middle, 170, 26, 'right', '#7a4a2e');
    });
  }

  private medal(text: string, y: number, index: number, view: View): void {
    const { paper } = this;
    paper.fillStyle = (view !== View.Contacts && MEDALS[index]) || '#6f5a4a';
    paper.beginPath();
    paper.arc(60, y, 32, 0, 2 * Math.PI);
    paper.fill();
    this.write(text, 60, y, 48, 32, 'center', '#fffaf0');
  }

  /** Writes a text; one that is too wide is squeezed. */
  private write(text: string, x: number, y: number, room: number, size: number, align: CanvasTextAlign, ink: string) {
    const { paper } = this;
    paper.font = `bold ${size}px ${FONT}`;
    paper.textAlign = align;
    paper.fillStyle = ink;
    paper.fillText(text, x, y, room);
  }
}
