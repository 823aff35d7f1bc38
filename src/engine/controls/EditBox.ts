/*
 * Shows a text through a label and swaps in an HTML input while the user edits it. A click on the
 * node opens the input, typing updates the value with a `changed` event, and losing the focus,
 * Enter or disabling the component closes it with `ended`. Whether `input` is set decides which of
 * the two is visible.
 */
import { Component } from '../core/Component';
import { director } from '../core/Director';
import { Emitter } from '../core/Emitter';
import type { Label } from '../text/Label';
import { familiesOf } from '../text/measure';
import { Button } from './Button';

/**
 * A field to type into. While it is being edited, the browser's own input lies over it, so that every language and
 * every phone's keyboard works as it does elsewhere.
 */
export class EditBox extends Component {
  readonly events = new Emitter<{ changed: [text: string]; ended: [text: string] }>();
  /** Shows the text while it is not being edited. */
  label: Label | undefined;
  placeholder = '';
  maxLength = 200;
  textColor = '#2b211c';
  placeholderColor = '#9a8b78';
  isNumeric = false;

  private value = '';
  private input: HTMLInputElement | undefined;

  get text(): string {
    return this.value;
  }
  set text(value: string) {
    this.value = value.slice(0, this.maxLength);
    // An open input must follow, because closing it reads the value back from there. Setting it by
    // code fires no `input` event, so `changed` is not emitted.
    if (this.input) this.input.value = this.value;
    this.refresh();
  }

  override onAttach(): void {
    // With a pressed scale of 1 the field neither shrinks under the finger nor grows under the
    // mouse. A button that is already there keeps its own scale.
    if (!this.node.getComponent(Button)) this.node.addComponent(Button).pressedScale = 1;
    this.node.on('click', this.edit, this);
  }

  override onLoad(): void {
    this.refresh();
  }

  override onDisable(): void {
    this.finish();
  }

  /** Opens the keyboard. */
  edit(): void {
    const { screen } = director;
    if (this.input || !screen?.placeOverPage) return;
    const input = document.createElement('input');
    input.value = this.value;
    input.maxLength = this.maxLength;
    input.inputMode = this.isNumeric ? 'numeric' : 'text';
    input.autocomplete = 'off';
    input.setAttribute('aria-label', this.placeholder);
    input.style.cssText = `position:absolute;box-sizing:border-box;border:0;outline:0;background:transparent;padding:0 12px;
      color:${this.textColor};font-family:${familiesOf({ family: this.label?.font ?? '' })};font-weight:bold;
      text-align:${this.label?.align ?? 'left'};`;
    input.addEventListener('input', () => {
      this.value = input.value;
      this.events.emit('changed', this.value);
    });
    input.addEventListener('blur', () => this.finish());
    input.addEventListener('keydown', (event) => {
      event.stopPropagation();
      // While an input method is composing, Enter only confirms the characters and must not end
      // the editing.
      if (event.key === 'Enter' && !event.isComposing) input.blur();
    });
    // Comes before the next steps, since placing and refreshing both look at this field.
    this.input = input;
    this.placeInput();
    director.events.on('resized', this.placeInput, this);
    this.refresh();
    input.focus();
  }

  private placeInput(): void {
    if (this.input) director.screen?.placeOverPage?.(this.input, this.node.worldBounds, this.label?.size ?? 28);
  }

  private finish(): void {
    const { input } = this;
    if (!input) return;
    // Cleared first, because removing a focused input can fire `blur` and call this method again;
    // that second call then returns at once, and `ended` is emitted only once.
    this.input = undefined;
    director.events.off('resized', this.placeInput, this);
    this.value = input.value;
    input.remove();
    this.refresh();
    this.events.emit('ended', this.value);
  }

  private refresh(): void {
    const { label } = this;
    if (!label) return;
    label.node.opacity = this.input ? 0 : 255;
    label.color = this.value ? this.textColor : this.placeholderColor;
    label.text = this.value || this.placeholder;
  }
}
