import { Box, type Node, Text } from '@engine';
import { t } from '@game/Common/i18n';
import type { PopDialog } from '@game/ui/common/PopDialog';
import { Dialog, Heading } from './Dialog';
import { Part } from './Part';

const WIDTH = 640;
const INNER = 548;
const LINE = 34;
/** Round the words on their panel. */
const PADDING = 22;

/** A sheet with rules under their headings, and a figure that looks over it. */
export function Rules({
  window,
  who,
  sections,
}: {
  window: PopDialog;
  who: string;
  /** Names of texts; a body may go on in further ones. */
  sections: readonly { heading: string; body: string | readonly string[] }[];
}): Node {
  const parts = sections.map(({ heading, body }) => {
    const words = [body]
      .flat()
      .map((name) => t(name))
      .join('\n');
    const text = <Text width={INNER - 2 * PADDING} fit="wrap" size={25} lineHeight={LINE} align="left" text={words} />;
    return { heading: t(heading), text, height: text.height + 2 * PADDING };
  });
  const height = parts.reduce((sum, part) => sum + part.height + 60, 110);
  let top = height / 2 - 78;
  return (
    <Dialog width={WIDTH} height={height} title={t('Extra.ruleTitle')} host={who} bindClose={[window, 'm_closeBtn']}>
      {parts.map((part) => {
        const y = top;
        top -= part.height + 60;
        return (
          <Box name="section" y={y}>
            <Heading width={INNER} text={part.heading} />
            <Part of="panel" y={-part.height / 2 - 30} width={INNER} height={part.height}>
              {part.text}
            </Part>
          </Box>
        );
      })}
    </Dialog>
  );
}
