import { jaModel, Parser } from 'budoux';

const parser = new Parser(jaModel);

/** Cuts Japanese at the ends of its phrases, with a library that was trained on many texts. */
export const phrasesOf = (text: string): string[] => parser.parse(text);
