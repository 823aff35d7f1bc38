/*
 * Checks the controls from the player's side: touches, mouse and wheel go in through `touchInput`,
 * frames pass through `director`, and the tests then look at events, offsets and sizes. Nodes are
 * placed by their middle unless given another anchor, so a width of 100 at x 100 covers 50 to 150.
 * Stage and touches are shared, so each test's leftovers are cleared after it.
 */
import {
  Bar,
  Box,
  Button,
  Carousel,
  Column,
  director,
  type Layout,
  type Node,
  type ProgressBar,
  RingBar,
  Scroll,
  type ScrollView,
  Slider,
  Tap,
  Toggle,
  touchInput,
} from '@engine';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';

afterEach(() => {
  // A finger still down would go on into the next test, as touches outlive the nodes.
  touchInput.cancelAll();
  director.stage.destroyAllChildren();
});

const onStage = (node: Node) => director.stage.addChild(node);

/** A finger that goes from place to place, a frame for each, and leaves. */
function drag(...places: [x: number, y: number][]): void {
  // A single place makes a tap: no frame passes between its start and its end.
  const [first, ...others] = places;
  touchInput.start(1, ...first);
  for (const place of others) {
    director.step(1 / 60);
    touchInput.move(1, ...place);
  }
  touchInput.end(1, ...places.at(-1)!);
}

/** Hides the scroll view while a finger drags it, so that it never hears the finger leave, and shows it again. */
function hideWhileDragging(node: Node, ...places: [x: number, y: number][]): void {
  touchInput.start(1, ...places[0]);
  for (const place of places) touchInput.move(1, ...place);
  node.active = false;
  touchInput.cancelAll();
  node.active = true;
}

describe('a button', () => {
  // Taps in quick succession would count as meant for the same button.
  beforeEach(() => director.run(1));

  // The smaller button lies in the middle of the larger, so the touch at 100, 100 hits both.
  // Without a click listener the upper one must let the press through.
  it.each([
    ['answers alone', true, ['upper']],
    ['leaves the answer to the one below it when it has none', false, ['lower']],
  ])('%s', (_, hasAnswer, expected) => {
    const answers: string[] = [];
    const lower = onStage(
      <Tap x={100} y={100} width={200} height={200}>
        <Tap name="upper" width={100} height={100} />
      </Tap>,
    );
    lower.on('click', () => answers.push('lower'));
    if (hasAnswer) lower.find('upper')!.on('click', () => answers.push('upper'));
    drag([100, 100]);
    expect(answers).toEqual(expected);
  });

  // The button covers 50 to 150, so letting go at 110 counts and at 300 does not. The last two
  // rows change it while the finger is down.
  it.each<[name: string, change: (button: Button) => void, end: [x: number, y: number], clicks: number]>([
    ['pressed and let go', () => {}, [110, 100], 1],
    ['let go elsewhere', () => {}, [300, 100], 0],
    ['not interactable', (button) => Object.assign(button, { interactable: false }), [100, 100], 0],
    ['hidden meanwhile', (button) => Object.assign(button.node, { active: false }), [100, 100], 0],
  ])('%s', (_name, change, end, clicks) => {
    const node = onStage(<Tap x={100} y={100} width={100} height={100} />);
    const clicked = vi.fn();
    node.on('click', clicked);
    touchInput.start(1, 100, 100);
    change(node.getComponent(Button)!);
    touchInput.end(1, ...end);
    expect(clicked).toHaveBeenCalledTimes(clicks);
  });

  it('can be pressed at its edge, though that gives way', () => {
    const node = onStage(<Tap x={100} y={100} width={100} height={100} />);
    const clicked = vi.fn();
    node.on('click', clicked);
    touchInput.start(1, 149, 100);
    director.run(0.2);
    // Pressed, the button has shrunk to 0.94 of its size, so its edge went from 150 to 147 and the
    // finger is now outside; the click must count all the same.
    touchInput.end(1, 149, 100);
    expect(clicked).toHaveBeenCalledTimes(1);
  });

  it('comes nearer under the mouse, also after a click, and goes back when that leaves', () => {
    const node = onStage(<Tap x={100} y={100} width={100} height={100} />);
    // Each act starts from what the one before left, so the click happens with the mouse still
    // over the button.
    const sizes = [() => touchInput.point(100, 100), () => drag([100, 100]), () => touchInput.point(300, 100)].map(
      (act) => {
        act();
        director.run(0.2);
        return node.scaleX;
      },
    );
    expect(sizes).toEqual([1.03, 1.03, 1]);
  });

  it('keeps a size that it was given under the mouse', () => {
    const node = onStage(<Tap x={100} y={100} width={100} height={100} />);
    touchInput.point(100, 100);
    director.run(0.2);
    node.scale = 2;
    touchInput.point(300, 100);
    director.run(0.2);
    expect(node.scaleX).toBe(2);
  });

  it('gets its size back whatever actions a window stops, and small ones are easy to hit', () => {
    const node = onStage(<Tap x={100} y={100} width={20} height={20} scale={[-2, 2]} />);
    // The stopped actions may include the one that restores the size, yet the button must end at
    // its full size.
    node.on('click', () => node.stopActions());
    // Drawn 40 wide, the button ends 20 from its middle; a touch 70 away must still hit it.
    touchInput.start(1, 100 + 70, 100);
    director.run(0.2);
    expect(node.scaleY).toBeCloseTo(1.88);
    touchInput.end(1, 100, 100);
    director.run(0.2);
    expect([node.scaleX, node.scaleY]).toEqual([-2, 2]);
  });
});

it('a toggle turns with each press and says so', () => {
  const toggle = new Toggle();
  const mark = <Box />;
  // Given before the toggle is attached, since attaching hides the mark of a switch that is off.
  toggle.checkMark = mark;
  const changed = vi.fn();
  toggle.events.on('changed', changed);
  onStage(<Box x={100} y={100} width={100} height={100} has={[toggle]} />);
  expect(mark.active).toBe(false);
  drag([100, 100]);
  drag([100, 100]);
  drag([100, 100]);
  expect(changed.mock.calls).toEqual([[true], [false], [true]]);
  expect(mark.active).toBe(true);
});

it('a slider follows the finger and stops at its ends', () => {
  const slider = new Slider();
  slider.handle = <Box />;
  const slid: number[] = [];
  slider.events.on('slid', (progress) => slid.push(progress));
  onStage(<Box x={200} y={100} width={200} height={40} has={[slider]} />);
  // The node covers 100 to 300, so 150 gives (150 - 100) / 200 = 0.25, while 500 and -90 are held
  // at 1 and 0. The y of 300 plays no part on a node wider than high.
  drag([150, 100], [250, 100], [500, 100], [-90, 300]);
  expect(slid).toEqual([0.25, 0.75, 1, 0]);
  expect(slider.handle.x).toBe(-100);
});

// Each row holds the value set, the value kept and the width of the filling. An inset of 10 leaves
// 180 of 200, so 0.5 shows 90; 0.01 would be 1.8 and is raised to the least length of 30. At 0 the
// filling has that width too, but is inactive.
it.each([
  [0.5, 0.5, 90],
  [7, 1, 180],
  [-1, 0, 30],
  [0 / 0, 0, 30],
  [0.01, 0.01, 30],
])('bars show %d as %d', (given, progress, width) => {
  const bar: { line?: ProgressBar } = {};
  const node = <Bar width={200} height={30} inset={10} leastLength={30} barFrame="" bind={[bar, 'line']} />;
  bar.line!.progress = given;
  expect([bar.line!.progress, node.find('fill')!.width, node.find('fill')!.active]).toEqual([
    progress,
    width,
    progress > 0,
  ]);
  const ring: { ring?: { progress: number } } = {};
  // Making the element is enough, as `bind` hands out the component while it is built.
  <RingBar width={50} height={50} progress={given} bind={[ring, 'ring']} />;
  expect(ring.ring!.progress).toBe(progress);
});

describe('a scroll view', () => {
  // The view covers 0 to 400 both ways. The content hangs from its upper edge, so a height of 1000
  // leaves offsets from 0 to 600. The button covers the whole content.
  const make = (width = 400, height = 1000, horizontal = false) => {
    const ui: { scroll?: ScrollView } = {};
    onStage(
      <Scroll x={200} y={200} width={400} height={400} horizontal={horizontal} bind={[ui, 'scroll']}>
        <Box width={width} height={height} anchor={[0.5, 1]}>
          <Tap name="item" width={width} height={height} y={-height / 2} />
        </Box>
      </Scroll>,
    );
    return ui.scroll!;
  };

  // Each row ends with the offset at rest and the events in the order in which they were first
  // heard. Moves that happen at once bring no `ended`.
  it.each<[name: string, move: (scroll: ScrollView) => void, offset: number, events: string]>([
    ['to an offset at once', (scroll) => scroll.scrollTo(0, 120), 120, 'scrolling'],
    ['over a time', (scroll) => scroll.scrollTo(0, 120, 0.2), 120, 'scrolling ended'],
    ['not beyond the end', (scroll) => scroll.scrollTo(0, 9999), 600, 'scrolling reachedBottom'],
    ['to the bottom', (scroll) => scroll.scrollToBottom(0.1), 600, 'scrolling reachedBottom ended'],
    ['with a touchpad', () => touchInput.wheel(200, 200, 50), 50, 'scrolling'],
    [
      'with two notches of a wheel',
      () => {
        // No frame passes between the notches, so the second must add to a way not yet scrolled:
        // 100 + 100 = 200.
        touchInput.wheel(200, 200, 100);
        touchInput.wheel(200, 200, 100);
      },
      200,
      'scrolling ended',
    ],
    ['back when pulled too far', () => drag([200, 200], [200, 180], [200, 20]), 0, 'scrolling ended'],
    [
      'back when it is hidden beyond its end',
      (scroll) => hideWhileDragging(scroll.node, [200, 200], [200, 180], [200, 20]),
      0,
      'scrolling',
    ],
    [
      'not while locked',
      (scroll) => {
        scroll.vertical = false;
        drag([200, 100], [200, 200], [200, 390]);
      },
      0,
      '',
    ],
  ])('scrolls %s', (_name, move, offset, events) => {
    const scroll = make();
    const heard = new Set<string>();
    for (const name of ['scrolling', 'reachedBottom', 'reachedRight', 'ended'] as const) {
      scroll.events.on(name, () => heard.add(name));
    }
    move(scroll);
    director.run(3);
    expect(scroll.offset.y).toBeCloseTo(offset);
    expect([...heard].join(' ')).toBe(events);
    expect(scroll.isScrolling).toBe(false);
  });

  it.each([
    ['two fingers that go to the side', 0, 60],
    ['a wheel that knows only one way', 60, 0],
  ])('follows %s when it lies across', (_name, amount, across) => {
    const scroll = make(1000, 400, true);
    // With the upright way locked, a wheel that only turns up and down must move the view
    // sideways, so both rows end at 60.
    scroll.vertical = false;
    touchInput.wheel(200, 200, amount, across);
    director.run(1);
    expect(scroll.offset.x).toBeCloseTo(60);
  });

  // A way of 12 is still a tap and 40 is a drag; the view must have moved exactly when the click
  // stays away.
  it.each([
    ['leaves a finger that only rolls', 12, 1],
    ['takes one that goes further', 40, 0],
  ])('%s to the button under it', (_name, way, clicks) => {
    const scroll = make();
    const pressed = vi.fn();
    scroll.content.children[0].on('click', pressed);
    drag([200, 200], [200, 200 + way]);
    director.run(3);
    expect([pressed.mock.calls.length, scroll.offset.y > 0]).toEqual([clicks, clicks === 0]);
  });

  it('keeps what it shows at its upper edge when it gets another height', () => {
    const scroll = make();
    scroll.scrollTo(0, 120);
    for (const height of [200, 600]) {
      scroll.node.setSize(500, height);
      // The 120 hidden above the view must stay the same at either height; even a height of 600
      // leaves 400 to scroll, so the offset is not cut.
      expect([scroll.content.x, scroll.offset.y]).toEqual([0, 120]);
    }
  });

  it.each([1 / 60, 0.2])('glides on when thrown while frames take %d s', (frame) => {
    const scroll = make();
    touchInput.start(1, 200, 100);
    for (const y of [130, 160, 190]) {
      touchInput.move(1, 200, y);
      // Unlike in `drag`, the frame follows the move, so the finger rests for a frame before it
      // leaves. Even when that takes 0.2 s it must count as a throw.
      director.step(frame);
    }
    touchInput.end(1, 200, 190);
    const thrown = scroll.offset.y;
    director.run(1);
    expect(scroll.offset.y).toBeGreaterThan(thrown + 20);
  });

  // The numbers are the presses so far after each of two taps. After 0.05 s the view is fast and
  // the first tap only stops it; after 0.8 s the first tap presses as well.
  it.each([
    ['catches it while it flies by', 0.05, [0, 1]],
    ['presses what it slowly comes to rest with', 0.8, [1, 2]],
  ])('glides on when thrown, and a tap %s', (_, seconds, presses) => {
    const scroll = make();
    const pressed = vi.fn();
    scroll.content.children[0].on('click', pressed);
    drag([200, 100], [200, 130], [200, 160], [200, 190]);
    director.run(seconds);
    const counts = [1, 2].map(() => {
      drag([200, 200]);
      return pressed.mock.calls.length;
    });
    expect(counts).toEqual(presses);
  });

  it('glides on when thrown, and a tap that stops it beyond an end lets it return', () => {
    const scroll = make();
    drag([200, 100], [200, 130], [200, 160], [200, 190]);
    const thrown = scroll.offset.y;
    director.run(0.1);
    expect(scroll.offset.y).toBeGreaterThan(thrown + 50);
    // Puts the view back at its top, so that the pull down that follows goes beyond the end.
    scroll.scrollTo(0, 0);
    touchInput.start(1, 200, 300);
    touchInput.move(1, 200, 280);
    touchInput.move(1, 200, 50);
    touchInput.end(1, 200, 50);
    director.step(1 / 60);
    expect(scroll.offset.y).toBeLessThan(-50);
    drag([200, 200]);
    // The tap ran no frame, so the view is still beyond its end; it returns in the second that
    // follows.
    expect(scroll.offset.y).toBeLessThan(-50);
    director.run(1);
    expect(scroll.offset.y).toBeCloseTo(0);
  });

  it('shows the end of a list that was filled in the same call, and lets no touch reach what is cut off', () => {
    const ui: { scroll?: ScrollView; list?: Layout } = {};
    onStage(
      <Scroll x={200} y={200} width={400} height={400} bind={[ui, 'scroll']}>
        <Column width={400} anchor={[0.5, 1]} bind={[ui, 'list']} />
      </Scroll>,
    );
    const rows = [1, 2, 3].map(() => ui.list!.node.addChild(<Tap width={400} height={200} />));
    // Layouts otherwise wait for the end of the frame, and the bottom would be taken from the
    // height without the rows.
    ui.list!.layoutNow();
    ui.scroll!.scrollToBottom();
    expect(ui.scroll!.offset.y).toBe(200);
    // At offset 200 the middles of the three rows lie at 500, 300 and 100; the first is above the
    // view's edge at 400, so its tap must not arrive.
    const clicked = rows.map((row) => {
      const listener = vi.fn();
      row.on('click', listener);
      const { x, y } = row.toWorld();
      drag([x, y]);
      return listener.mock.calls.length;
    });
    expect(clicked).toEqual([0, 1, 1]);
  });

  it('comes to rest when its content is narrower than it is itself', () => {
    const scroll = make(100);
    drag([200, 100], [200, 130], [200, 160]);
    director.run(4);
    expect(scroll.isScrolling).toBe(false);
  });

  it('locked, leaves the press to what lies on it', () => {
    const scroll = make();
    scroll.vertical = false;
    const clicked = vi.fn();
    scroll.content.find('item')!.on('click', clicked);
    drag([200, 200], [200, 230], [200, 260]);
    expect(clicked).toHaveBeenCalledOnce();
  });

  it('within another one leaves it the other direction', () => {
    const outer = make(400, 1000);
    const inner: { scroll?: ScrollView } = {};
    // The inner view covers the upper 400 of the outer content, so both drags below start on it
    // and only their direction decides which view moves.
    outer.content.addChild(
      <Scroll y={-200} width={400} height={400} horizontal bind={[inner, 'scroll']}>
        <Box width={900} height={400} />
      </Scroll>,
    );
    drag([200, 200], [200, 230], [200, 260]);
    drag([200, 200], [170, 200], [140, 200]);
    expect(outer.offset.y).toBeGreaterThan(40);
    expect(inner.scroll!.offset.x).toBeGreaterThan(40);
    expect(inner.scroll!.offset.y).toBe(0);
  });
});

describe('a carousel', () => {
  const make = (start = 0) => {
    const carousel = new Carousel();
    carousel.spacing = 100;
    onStage(<Box x={200} y={200} width={400} height={100} has={[carousel]} />);
    const told: string[] = [];
    // Added before the cells, so that opening is heard too: `-1>2` is the change from no cell to
    // cell 2, and `=2` means it came to rest there.
    carousel.events.on('changed', (index, former) => told.push(`${former}>${index}`));
    carousel.events.on('settled', (index) => told.push(`=${index}`));
    carousel.setCells([<Box />, <Box />, <Box />, <Box />], start);
    return { carousel, told };
  };

  // Cells are 100 apart. The short throw covers 35, less than half, so its speed must turn the
  // page; the hidden carousel stopped 70 on and goes to the nearer cell.
  it.each<[name: string, start: number, move: (carousel: Carousel) => void, told: string]>([
    ['opens on a cell', 2, () => {}, '-1>2'],
    ['goes to one', 0, (carousel) => carousel.scrollTo(2), '-1>0 0>2 =2'],
    ['goes no further than the last', 3, (carousel) => carousel.scrollTo(9), '-1>3 =3'],
    ['turns a page with a short throw', 0, () => drag([200, 200], [180, 200], [165, 200]), '-1>0 0>1 =1'],
    ['comes back from beyond the first', 0, () => drag([200, 200], [230, 200], [300, 200]), '-1>0 =0'],
    [
      'comes to rest when it is hidden between two cells',
      0,
      (carousel) => hideWhileDragging(carousel.node, [200, 200], [180, 200], [130, 200]),
      '-1>0 0>1 =1',
    ],
    ['stays for a tap', 1, () => drag([200, 200]), '-1>1'],
    ['goes back for a notch of the wheel', 1, () => touchInput.wheel(200, 200, -100), '-1>1 1>0 =0'],
  ])('%s', (_name, start, move, expected) => {
    const { carousel, told } = make(start);
    move(carousel);
    director.run(2);
    expect(told.join(' ')).toBe(expected);
    expect(Number.isInteger(carousel.position)).toBe(true);
  });
});
