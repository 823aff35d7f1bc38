import { Box, type Node } from '@engine';

/** The ground of a fight. Fights show themselves in a window, so it stays as empty as the main one. */
export default function fight(): Node[] {
  return [<Box name="Canvas" width={750} height={1334} />];
}
