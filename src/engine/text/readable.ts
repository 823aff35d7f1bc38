/** Contrast with which small letters can be read, by the web's accessibility guidelines. */
const LEAST_CONTRAST = 4.5;

const channels = (color: string): number[] => [1, 3, 5].map((at) => Number.parseInt(color.slice(at, at + 2), 16));

/** How much light comes from a colour such as "#a1b2c3", from 0 to 1. */
function lightOf(color: string): number {
  const [red, green, blue] = channels(color).map((value) => {
    const share = value / 255;
    return share <= 0.03928 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  });
  return red * 0.2126 + green * 0.7152 + blue * 0.0722;
}

/** The colour itself or, where it is too faint for letters on a light ground, a darker step of it. */
export function readableOn(ground: string, color: string): string {
  let step = color;
  for (
    let share = 0.96;
    (lightOf(ground) + 0.05) / (lightOf(step) + 0.05) < LEAST_CONTRAST && share > 0;
    share -= 0.04
  ) {
    const darker = channels(color).map((value) => Math.round(value * share));
    step = `#${darker.map((value) => value.toString(16).padStart(2, '0')).join('')}`;
  }
  return step;
}
