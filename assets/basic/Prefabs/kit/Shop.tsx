import { Box, type Children, Column, type Node, Picture, Plate, type Prefab, Scroll } from '@engine';
import { Breathes } from '@game/ui/common/Breathes';
import { MenuSafeArea } from '@game/ui/common/MenuSafeArea';
import { SpareRoom } from '@game/ui/common/SpareRoom';
import type { ShopColumn } from '@game/ui/UIShop/ShopColumn';
import type { UIShopItemBase } from '@game/ui/UIShop/UIShopItemBase';

const EVERYWHERE = { left: 0, right: 0, top: 0, bottom: 0 };

/** A page of the bottom bar that stands on the market's ground. */
export function ShopPage({ name, children }: { name: string; children?: Children }): Node {
  return (
    <Box name={name} width={750} height={1334} blocks>
      <Plate name="ground" fill="#e6d0a6" edges={EVERYWHERE} />
      <Picture
        name="sand"
        frame="Textures/shop/ground"
        width={750}
        height={1200}
        edges={{ left: 0, right: 0, top: 0 }}
      />
      <Box name="safe" edges={{}} has={[new MenuSafeArea()]}>
        <Box name="room" edges={{ left: 0, right: 0, top: 84, bottom: 126 }}>
          <Picture
            name="square"
            frame="Textures/shop/square"
            width={750}
            height={480}
            edges={{ bottom: 40, middleX: 0 }}
          />
          {children}
        </Box>
      </Box>
    </Box>
  );
}

/** The end of a page. Where much of the screen is left, one sees behind the stall. */
function Yard(): Node {
  const room = new SpareRoom();
  return (
    <Box name="foot" height={10} has={[room]}>
      <Picture anchor={[0.5, 0]} width={560} height={214} frame="Textures/shop/yard" bindNode={[room, 'guest']}>
        <Picture
          name="cat"
          anchor={[0.5, 0]}
          x={66}
          y={8}
          width={130}
          height={70}
          frame="Textures/shop/cat"
          has={[new Breathes()]}
        />
      </Picture>
    </Box>
  );
}

/** The rows of a column below each other; `top` is where they begin. */
export function ShopRows({
  column,
  top = 0,
  padding = 0,
  children,
}: {
  column: ShopColumn;
  top?: number;
  padding?: number;
  children: Children;
}): Node {
  return (
    <Scroll name="rows" edges={{ ...EVERYWHERE, top }} bind={[column, 'ScrollView']} has={[column]}>
      <Column name="content" anchor={[0.5, 1]} width={750} gap={14} padding={padding}>
        {children}
        <Yard />
      </Column>
    </Scroll>
  );
}

/** A copy of a prefab as the column's next row. */
export function ShopRow<Item extends UIShopItemBase>({ column, of }: { column: ShopColumn; of: Prefab<Item> }): Node {
  const item = of.make();
  column.rows.push(item);
  return item.node;
}
