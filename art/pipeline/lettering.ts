import { createRequire } from 'node:module';

const { resolve } = createRequire(import.meta.url);
const font = (path: string) => resolve(`@expo-google-fonts/${path}`);

/**
 * The fonts for letters that are part of a picture: signs over doors, seals, the title. Everything else is written by
 * the game itself.
 */
export const letteringFonts: string[] = [
  font('noto-serif-sc/700Bold/NotoSerifSC_700Bold.ttf'),
  font('noto-sans-sc/900Black/NotoSansSC_900Black.ttf'),
  font('noto-serif-kr/700Bold/NotoSerifKR_700Bold.ttf'),
  font('ma-shan-zheng/400Regular/MaShanZheng_400Regular.ttf'),
];
