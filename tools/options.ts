import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { type ParseArgsConfig, parseArgs } from 'node:util';

/** What the comment at the top of a tool's file tells of it. */
function manualOf(tool: string): string {
  const [manual] = readFileSync(fileURLToPath(tool), 'utf8').split('*/');
  return manual.replace(/^(\/\*\*| \*) ?/gm, '').trim();
}

/** What a tool is asked for. `--help` ends it with its manual, and so does an option that it doesn't know. */
export function readOptions<const Options extends NonNullable<ParseArgsConfig['options']>>(
  tool: string,
  options: Options,
) {
  try {
    if (!process.argv.includes('--help')) return parseArgs({ allowPositionals: true, options });
  } catch (error) {
    console.error(`${(error as Error).message}\n`);
    process.exitCode = 1;
  }
  console.log(manualOf(tool));
  process.exit();
}
