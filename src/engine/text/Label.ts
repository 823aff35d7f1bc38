import type { Span, TextLook } from './layout';
import { TextBase } from './TextBase';

/** Plain text in one look. */
export class Label extends TextBase {
  protected override spans(look: TextLook): Span[] {
    return [{ text: this.words, look }];
  }
}
