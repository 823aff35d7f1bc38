import { Box, type Node, Picture, Plate, storage } from '@engine';
import { Splash } from '@game/Start/Splash';

/** The page's own colour, so that the picture stands where it stood while the page opened. */
const DARK = '#2b1613';

/** The scene in which every start of the game begins. Players with a saved game skip the splash screens. */
export default function login(): Node[] {
  const splash = new Splash();
  if (storage.get('Player') === null)
    splash.m_splashImages = [
      <Plate width={750} height={2000} fill={DARK}>
        <Picture frame="Textures/splash/mark" y={60} />
      </Plate>,
    ];
  return [
    <Box name="Canvas" width={750} height={1334} has={[splash]}>
      {splash.m_splashImages}
    </Box>,
  ];
}
