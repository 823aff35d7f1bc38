/*
 * Drives the engine through its public entry: how nodes convert points, order children and end,
 * how actions share out time, and how touches find their listeners. The tests hang nodes on the
 * director's one stage, let time pass with director.step or director.run, and bring fingers
 * through touchInput. All of these are shared, so the stage and the error handler are reset after
 * each test, and fingers must be lifted by the test itself.
 */
import {
  Box,
  Button,
  backOut,
  Column,
  Component,
  call,
  director,
  fadeOut,
  forever,
  type Label,
  moveBy,
  Node,
  onError,
  Puppet,
  prefab,
  run,
  Scroll,
  type ScrollView,
  scaleTo,
  sequence,
  Tap,
  Text,
  together,
  touchInput,
  wait,
} from '@engine';
import { afterEach, describe, expect, it, vi } from 'vitest';

const onStage = (node: Node) => director.stage.addChild(node);
const touch = (x: number, y: number) => {
  touchInput.start(1, x, y);
  touchInput.end(1, x, y);
};

afterEach(() => {
  director.stage.destroyAllChildren();
  onError(undefined);
});

describe('nodes', () => {
  it('converts between spaces through scale, mirroring, turns and anchors', () => {
    const outer = onStage(new Node('outer'));
    outer.setPosition(100, 200);
    outer.setScale(-2, 2);
    outer.angle = 90;
    const inner = outer.addChild(new Node('inner'));
    inner.setPosition(10, 5);
    // The point 1, 1 of inner is 11, 6 in outer. Scaling makes that -22, 12, the quarter turn -12,
    // -22, and outer's position 88, 178. Turning before mirroring would end at 112, 222 instead.
    const world = inner.toWorld(1, 1);
    expect(world.x).toBeCloseTo(100 - 12);
    expect(world.y).toBeCloseTo(200 - 22);
    const back = inner.fromWorld(world.x, world.y);
    expect(back.x).toBeCloseTo(1);
    expect(back.y).toBeCloseTo(1);
    const inOuter = inner.placeIn(outer, 1, 1);
    expect([inOuter.x, inOuter.y].map(Math.round)).toEqual([11, 6]);
  });

  it('tells where a point lies under a scale that is taken back in the same call', () => {
    const map = onStage(
      <Box x={10} y={20}>
        <Box name="house" x={100} y={50} />
      </Box>,
    );
    // The house is at 10 + 50, 20 + 25 now, and at 10 + 100, 20 + 50 below. No step lies between,
    // so a place remembered from the first question would spoil the second.
    map.scale = 0.5;
    expect(map.find('house')!.toWorld()).toEqual({ x: 60, y: 45 });
    map.scale = 1;
    expect(map.find('house')!.toWorld()).toEqual({ x: 110, y: 70 });
  });

  it('goes on with what it does when it changes its layer', () => {
    const [map, front] = [onStage(new Node()), onStage(new Node())];
    const fighter = map.addChild(new Node());
    const puppet = fighter.addComponent(Puppet);
    const finished = vi.fn();
    puppet.onFinished = finished;
    puppet.play('strike');
    run(fighter, moveBy(1, 100, 0));
    // Two quarters of a second here and the half below make up the whole second of the move. If
    // changing the parent ended the action, x would stay short of 100.
    for (const layer of [front, map]) {
      director.step(0.25);
      const { position } = fighter;
      layer.addChild(fighter);
      expect(fighter.position).toEqual(position);
    }
    director.step(0.5);
    expect(fighter.x).toBe(100);
    expect(finished).toHaveBeenCalledOnce();
  });

  it('draws by order number and, among equals, by arrival', () => {
    const parent = onStage(new Node());
    for (const [name, order] of [
      ['a', 0],
      ['b', 5],
      ['c', 0],
      ['d', -1],
    ] as const) {
      const node = new Node(name);
      node.zIndex = order;
      parent.addChild(node);
    }
    const names = () => parent.children.map((child) => child.name).join('');
    expect(names()).toBe('dacb');
    parent.find('a')!.zIndex = 9;
    expect(names()).toBe('dcba');
    // A sibling index counts only among equal order numbers: c asks for the front, but d with -1
    // stays before it.
    parent.find('c')!.siblingIndex = 0;
    expect(names()).toBe('dcba');
    const moves = vi.fn();
    parent.on('childrenchanged', moves);
    // At -0.5 d still sorts before c, so nothing moves and nobody is told. At 0 it ties with c,
    // which arrived earlier, and that swap is told once.
    parent.find('d')!.zIndex = -0.5;
    expect([names(), moves.mock.calls.length]).toEqual(['dcba', 0]);
    parent.find('d')!.zIndex = 0;
    expect([names(), moves.mock.calls.length]).toEqual(['cdba', 1]);
  });

  it('runs a component through its life in order, and survives one that throws', () => {
    const log: string[] = [];
    class Life extends Component {
      override onLoad() {
        log.push('load');
      }
      override onEnable() {
        log.push('enable');
      }
      override start() {
        log.push('start');
      }
      override update() {
        log.push('update');
        // The engine has to catch this and still update the component in the next step, which
        // makes two reports.
        throw new Error('broken');
      }
      override onDisable() {
        log.push('disable');
      }
      override onDestroy() {
        log.push('destroy');
      }
    }
    const errors = vi.fn();
    vi.spyOn(console, 'error').mockImplementation(() => {});
    onError(errors);
    const node = new Node();
    node.addComponent(Life);
    expect(log).toEqual([]);
    onStage(node);
    director.step(0.1);
    director.step(0.1);
    // The step while hidden adds no update. Showing the node again enables without a second load,
    // and destroying it disables first.
    node.active = false;
    director.step(0.1);
    node.active = true;
    node.destroy();
    expect(log.join(' ')).toBe('load enable start update update disable enable disable destroy');
    expect(errors).toHaveBeenCalledTimes(2);
  });

  it('ends and hides whole branches whatever their components do meanwhile', () => {
    // The component sits on the middle node, so its callbacks interfere while a change is still on
    // its way through the branch.
    const branch = () => {
      const [parent, child, leaf] = ['parent', 'child', 'leaf'].map((name) => new Node(name));
      onStage(parent).addChild(child).addChild(leaf);
      return { parent, child, leaf, component: child.addComponent(Component) };
    };
    const ending = branch();
    ending.component.onDestroy = () => ending.parent.destroy();
    ending.child.destroy();
    expect([ending.parent.isValid, ending.leaf.isValid]).toEqual([false, false]);

    const revived = branch();
    revived.component.onDisable = () => onStage(revived.child);
    revived.parent.destroy();
    expect([revived.child.isValid, revived.leaf.activeInTree]).toEqual([true, true]);

    const shownAgain = branch();
    shownAgain.component.onDisable = () => {
      shownAgain.parent.active = true;
    };
    shownAgain.parent.active = false;
    expect([shownAgain.child.activeInTree, shownAgain.leaf.activeInTree]).toEqual([true, true]);
  });
});

describe('actions', () => {
  it('hands time left over on to the next step and stops silently', () => {
    const node = onStage(new Node());
    const done = vi.fn();
    run(node, sequence(scaleTo(0.4, 2, backOut), wait(0.1), call(done)));
    // Scaling takes 0.4 of this and the wait gets the other 0.05, so 0.05 more completes it.
    // backOut overshoots on its way but has to end at exactly 2.
    director.step(0.45);
    expect(node.scale).toBe(2);
    expect(done).not.toHaveBeenCalled();
    director.step(0.05);
    expect(done).toHaveBeenCalledOnce();
    run(node, sequence(wait(0.1), call(done)));
    node.stopActions();
    director.run(1);
    expect(done).toHaveBeenCalledOnce();
  });

  it('lets a step stop everything and begin something else', () => {
    const card = onStage(new Node());
    const turn = () => {
      card.stopActions();
      run(card, moveBy(0.5, 10, 0));
    };
    run(card, sequence(wait(0.5), call(turn)));
    run(card, forever(moveBy(1, 0, 10)));
    // The turn stops the endless move before that has had its share of this step; otherwise y
    // would be 5. The second step completes the new move to x 10.
    director.step(0.5);
    director.step(0.5);
    expect([card.x, card.y]).toEqual([10, 0]);
  });

  it('adds up moves that run at the same time and waits while the node is hidden', () => {
    const node = onStage(new Node());
    run(node, together(moveBy(1, 100, 0), fadeOut(1)));
    // Two actions move the node at once, so each has to add its own share: half a second gives 50
    // across and 10 up.
    run(node, forever(moveBy(0.5, 0, 10), moveBy(0.5, 0, -10)));
    director.step(0.5);
    expect(node.position).toEqual({ x: 50, y: 10 });
    node.active = false;
    director.step(0.5);
    node.active = true;
    expect(node.x).toBe(50);
    director.step(0.5);
    expect(node.x).toBe(100);
    expect(node.opacity).toBe(0);
  });
});

describe('touch', () => {
  class Panel extends Component {
    m_title!: Label;
    m_button!: Button;
    m_scroll!: ScrollView;
  }
  // The scroll view covers y 450 to 750 in the world. Its column is at least 420 high from two
  // boxes and two gaps, so there is more than 100 to scroll.
  const panel = prefab(Panel, (ui) => (
    <Box x={375} y={600} width={400} height={400}>
      <Scroll bind={[ui, 'm_scroll']} width={400} height={300}>
        <Column width={400} anchor={[0.5, 1]} gap={10}>
          <Tap bind={[ui, 'm_button']} width={400} height={200} />
          <Text bind={[ui, 'm_title']} text="Hello" width={300} />
          <Box width={400} height={200} />
        </Column>
      </Scroll>
    </Box>
  ));

  it('clicks on a tap, scrolls on a drag, and never both', () => {
    const ui = panel.make();
    onStage(ui.node);
    const clicked = vi.fn();
    ui.m_button.onClick(clicked);
    expect(ui.m_title.text).toBe('Hello');
    touch(375, 700);
    expect(clicked).toHaveBeenCalledOnce();
    touchInput.start(1, 375, 600);
    // The first move goes nowhere and sends nothing. At y 620 the finger is 20 from its start,
    // beyond the 16 allowed for a tap, so the touch is a drag.
    for (let y = 600; y <= 660; y += 10) touchInput.move(1, 375, y);
    touchInput.end(1, 375, 660);
    expect(clicked).toHaveBeenCalledOnce();
    expect(ui.m_scroll.offset.y).toBeGreaterThan(30);
    // The finger went only 60, less than there is to scroll, so the content has to glide on by
    // itself to the end.
    director.run(3);
    expect(ui.m_scroll.offset.y).toBe(ui.m_scroll.maxOffset.y);
  });

  it('tells of a tap on a button both as a click and as a touch', () => {
    const hero = onStage(<Tap x={100} y={100} width={100} height={100} />);
    const [clicked, ended] = [vi.fn(), vi.fn()];
    hero.on('click', clicked);
    hero.on('touchend', ended);
    touch(100, 100);
    expect([clicked.mock.calls.length, ended.mock.calls.length]).toEqual([1, 1]);
  });

  it('tells the end of a touch also to who began to listen with it', () => {
    const cell = <Box x={100} y={100} width={100} height={100} />;
    const panel = onStage(<Box>{cell}</Box>);
    const hidden = vi.fn();
    // The path of a first finger is settled at its start and holds all ancestors, listening or
    // not. So the panel can join now and still hear the end.
    cell.on('touchstart', () => panel.once('touchend', hidden));
    touch(100, 100);
    expect(hidden).toHaveBeenCalledOnce();
  });

  it('gives only nodes that ask for it a second finger', () => {
    const map = onStage(new Node());
    map.setSize(2000, 2000);
    map.multiTouch = true;
    const button = onStage(new Node());
    button.setSize(100, 100);
    button.addComponent(Button);
    const clicked = vi.fn();
    button.on('click', clicked);
    const fingers: number[] = [];
    map.on('touchmove', (event) => fingers.push(event.fingers.length));
    // Finger 1 comes first. Finger 2 hits the button, which lacks multiTouch, so its path is empty
    // and no click follows. Finger 3 reaches the map, whose one touchmove tells of fingers 1 and
    // 3.
    touchInput.start(1, 500, 500);
    touchInput.start(2, 10, 10);
    touchInput.start(3, 600, 600);
    touchInput.move(3, 610, 600);
    touchInput.end(2, 10, 10);
    touchInput.cancelAll();
    expect(clicked).not.toHaveBeenCalled();
    expect(fingers).toEqual([2]);
  });
});
