import type { EnginePlatform, HostFiles, NativeInvoke } from '@engine';

/** A place where the game runs: a name for the address (`?host=…`) and what it offers. */
export interface Host {
  name: string;
  platform: EnginePlatform;
  /** The call by which the game reaches an app round it. */
  invoke?: NativeInvoke;
  /** Files that the host gives the game. */
  files?: HostFiles;
  /** Puts the host's own interface object where the game looks for it. */
  install?(): void;
}
