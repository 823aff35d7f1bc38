export { assets, type BundleOptions } from './assets/assets';
export {
  type AssetKind,
  type AssetKinds,
  Bundle,
  NoSuchAsset,
  type PuppetAsset,
  type SoundClip,
} from './assets/Bundle';
export { fetchCode, renewedScripts } from './assets/code';
export { hasLine, isPageOld, lineIsBack } from './assets/line';
export { Prefab, picturePrefab, prefab } from './assets/Prefab';
export { newerRelease } from './assets/release';
export { Atlas, SpriteFrame } from './assets/SpriteFrame';
export { PageSpeaker } from './audio/PageSpeaker';
export { type SoundState, sound } from './audio/SoundPlayer';
export { Button } from './controls/Button';
export { Carousel } from './controls/Carousel';
export { EditBox } from './controls/EditBox';
export { ProgressBar } from './controls/ProgressBar';
export { ScrollView } from './controls/ScrollView';
export { Slider } from './controls/Slider';
export { Toggle } from './controls/Toggle';
export * from './core/actions/actions';
export * from './core/actions/easing';
export { type Action, actions, forever, repeat, run, sequence, together } from './core/actions/runner';
export { Component, type ComponentClass } from './core/Component';
export { clock } from './core/clock';
export { DESIGN_HEIGHT, DESIGN_WIDTH, director } from './core/Director';
export { Emitter } from './core/Emitter';
export { Node } from './core/Node';
export { Pace } from './core/Pace';
export { random, whim } from './core/random';
export { guard, onError, reportError } from './core/report';
export { type Point, pointOnCurve, type Rect } from './core/spaces';
export { spareTime } from './core/spareTime';
export { Drawer, MemoryStore, storage } from './core/storage';
export { type Timer, Timers, timers } from './core/timers';
export type { HostFiles } from './hostFiles';
export { TouchEvent, WheelEvent } from './input/TouchEvent';
export { touchInput } from './input/touch';
export * from './jsx/elements';
export type { Children } from './jsx-runtime';
export { Layout } from './layout/Layout';
export { type Edges, Widget } from './layout/Widget';
export { Puppet } from './puppet/Puppet';
export type { PuppetData, PuppetSeats } from './puppet/PuppetData';
export { CanvasView } from './render/CanvasView';
export { Clip } from './render/Clip';
export { FrameAnimation } from './render/FrameAnimation';
export { HollowMask } from './render/HollowMask';
export { Particles } from './render/Particles';
export { PictureMask } from './render/PictureMask';
export { Ring } from './render/Ring';
export { Shape } from './render/Shape';
export { SharedPage } from './render/SharedPage';
export { type Sign, SignRow } from './render/SignRow';
export { Sprite } from './render/Sprite';
export { type EnginePlatform, type NativeInvoke, type Question, system } from './system';
export { Label } from './text/Label';
export { breakPhrasesWith, type Outline } from './text/layout';
export { escapeMarkup } from './text/markup';
export { fontDefaults, forgetMeasures } from './text/measure';
export { RichText } from './text/RichText';
export { TextBase } from './text/TextBase';
