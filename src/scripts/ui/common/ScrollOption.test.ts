/*
 * Tests that `init` lays out one cell for each entry around the default one, and that `scrollTo`
 * changes the chosen cell at once but reports it only when the strip has come to rest.
 */
import { director, Node } from '@engine';
import { afterEach, expect, it, vi } from 'vitest';
import { CellTranslationDirect, ScrollOption, ScrollOptionCell } from './ScrollOption';

afterEach(() => director.stage.destroyAllChildren());

it('binds a cell to each entry and tells which one counts', () => {
  class Cell extends ScrollOptionCell<string> {
    override updateContent(list: string[]) {
      this.node.name = list[this.dataIndex];
    }
  }
  const node = director.stage.addChild(new Node());
  node.setSize(700, 200);
  const strip = node.addComponent(ScrollOption);
  const finished = vi.fn();
  strip.init({
    getSpacing: () => 2,
    getCellSize: () => ({ width: 100, height: 150 }),
    getCellNumber: () => 3,
    getCellView: () => {
      const cell = new Node();
      cell.addComponent(Cell);
      return cell;
    },
    getCellData: () => ['Lin', 'Bai', 'Hua'],
    getCellScale: () => 1,
    getTranslation: () => ({ direct: CellTranslationDirect.LEFT_OR_BOTTOM, offset: 0 }),
    getDefaultLoaction: () => 1,
    script: undefined,
  });
  strip.OnScrollFinished = finished;
  const shown = () => node.getComponentsInChildren(Cell).map((cell) => [cell.node.name, cell.node.x, cell.showed]);
  // The default location 1 stands at x = 0. Its neighbours lie one step away: width 100 × scale 1
  // + spacing 2 = 102.
  expect(shown()).toEqual([
    ['Lin', -102, false],
    ['Bai', 0, true],
    ['Hua', 102, false],
  ]);
  strip.scrollTo(2);
  expect(strip.getCurrentLocation()).toBe(2);
  // The index has already moved here, but `settled`, which calls `OnScrollFinished`, waits until
  // `director.run` has let the motion end.
  expect(finished).not.toHaveBeenCalled();
  director.run(2);
  expect(finished).toHaveBeenCalledExactlyOnceWith(2);
  expect(shown().map(([, , showed]) => showed)).toEqual([false, false, true]);
});
