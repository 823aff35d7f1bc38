import type { Node } from './core/Node';

/** The types of an element's children; empty values are left out. */
export type Children = Node | null | undefined | false | '' | 0 | Children[];

// biome-ignore lint/suspicious/noExplicitAny: each element types its own properties.
type ElementFunction = (props: any) => Node | Node[] | null;

/** Prefabs are written as elements; each element is a function that makes a node. */
export function jsx(type: ElementFunction, props: object): Node {
  return type(props) as Node;
}
export const jsxs = jsx;

/** Several nodes without one round them. */
export function Fragment({ children }: { children?: Children }): Node[] {
  return flatten(children);
}

export function flatten(children: Children): Node[] {
  if (Array.isArray(children)) return children.flatMap(flatten);
  return children ? [children] : [];
}

export declare namespace JSX {
  type Element = Node;
  type ElementType = ElementFunction;
  interface ElementChildrenAttribute {
    children: unknown;
  }
  interface IntrinsicAttributes {
    key?: string | number;
  }
}
