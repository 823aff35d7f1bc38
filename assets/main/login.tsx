import { Box, type Node, Picture, storage } from '@engine';
import { Splash } from '@game/Start/Splash';

/** Where every start of the game begins. Whoever has been here before goes straight on. */
export default function login(): Node[] {
  const splash = new Splash();
  if (storage.get('Player') === null) splash.m_splashImages = [<Picture frame="Textures/splash/mark" y={60} />];
  return [
    <Box name="Canvas" width={750} height={1334} has={[splash]}>
      {splash.m_splashImages}
    </Box>,
  ];
}
