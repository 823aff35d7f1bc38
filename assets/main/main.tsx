import { Box, type Node } from '@engine';

/** The scene of the whole game: an empty ground on which the windows stand. */
export default function main(): Node[] {
  return [<Box name="Canvas" width={750} height={1334} />];
}
