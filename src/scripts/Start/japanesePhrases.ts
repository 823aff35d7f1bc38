import { jaModel, Parser } from 'budoux';

const parser = new Parser(jaModel);

/** Cuts Japanese where its phrases end, by what a library has learnt from many texts. */
export const phrasesOf = (text: string): string[] => parser.parse(text);
