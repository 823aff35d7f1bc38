import { Bundle, type PrefabLoader, type PuppetAsset } from './Bundle';
import { SpriteFrame } from './SpriteFrame';
import { type FileSource, loadPage, ServerFiles } from './sources';

function splitName(name: string): { path: string; frame: string } {
  const colon = name.indexOf(':');
  return colon < 0
    ? { path: name, frame: '' }
    : { path: `atlas/${name.slice(0, colon)}`, frame: name.slice(colon + 1) };
}

export interface BundleOptions {
  /** How much of the bundle's list has arrived, in percent. */
  onFileProgress?: (percent: number) => void;
}

/** The bundles of the game. */
class AssetBundles {
  private files: FileSource = new ServerFiles();
  private readonly bundles = new Map<string, Bundle>();
  private readonly loading = new Map<string, Promise<Bundle>>();
  private readonly prefabs = new Map<string, Map<string, PrefabLoader>>();

  /** Takes files from elsewhere; all bundles are forgotten. */
  useFiles(files: FileSource): void {
    this.files = files;
    this.bundles.clear();
    this.loading.clear();
  }

  /** Tells which prefabs a bundle has, by path. */
  registerPrefabs(bundle: string, loaders: Record<string, PrefabLoader>): void {
    const known = this.prefabs.get(bundle) ?? new Map<string, PrefabLoader>();
    for (const [path, loader] of Object.entries(loaders)) known.set(path, loader);
    this.prefabs.set(bundle, known);
  }

  /** A bundle that has been loaded, or null. */
  bundle(name: string): Bundle | null {
    return this.bundles.get(name) ?? null;
  }

  loadBundle(name: string, { onFileProgress }: BundleOptions = {}): Promise<Bundle> {
    const present = this.bundles.get(name);
    if (present) return Promise.resolve(present);
    let promise = this.loading.get(name);
    if (!promise) {
      promise = this.files
        .manifest(name)
        .then((manifest) => {
          onFileProgress?.(100);
          const bundle = new Bundle(name, manifest, this.files, this.prefabs.get(name) ?? new Map());
          this.bundles.set(name, bundle);
          return bundle;
        })
        .finally(() => this.loading.delete(name));
      this.loading.set(name, promise);
    }
    return promise;
  }

  /**
   * A picture by its short name, when it is in memory: "common:fra_bag_01" is a frame of the atlas `atlas/common`, a
   * name without a colon is the path of a picture of its own.
   */
  findFrame(name: string): SpriteFrame | null {
    const { path, frame } = splitName(name);
    for (const bundle of this.bundles.values()) {
      const found = frame ? bundle.get(path, 'atlas')?.get(frame) : bundle.get(path, 'frame');
      if (found) return found;
    }
    return null;
  }

  /** The same, loaded if need be, however long the line is broken. Null when there is no such picture. */
  async loadFrame(name: string): Promise<SpriteFrame | null> {
    const { path, frame } = splitName(name);
    for (const bundle of this.bundles.values()) {
      if (!bundle.has(path, frame ? 'atlas' : 'frame')) continue;
      if (!frame) return bundle.want(path, 'frame');
      const found = (await bundle.want(path, 'atlas')).get(frame);
      if (found) return found;
    }
    console.warn(`there is no picture "${name}"`);
    return null;
  }

  /** Hands over a picture: within the call when it is in memory, otherwise when it has arrived. */
  whenFrame(name: string, take: (frame: SpriteFrame) => void): void {
    const present = this.findFrame(name);
    if (present) take(present);
    else void this.loadFrame(name).then((frame) => frame && take(frame));
  }

  /** An animated figure by its path, from whichever bundle has it, loaded if need be. Null when there is none. */
  async loadPuppet(path: string): Promise<PuppetAsset | null> {
    const bundle = [...this.bundles.values()].find((one) => one.has(path, 'puppet'));
    if (bundle) return bundle.want(path, 'puppet');
    console.warn(`there is no figure "${path}"`);
    return null;
  }

  /** How large a picture will be, known before it is loaded. */
  sizeOf(name: string): { width: number; height: number } | null {
    const { path, frame } = splitName(name);
    for (const bundle of this.bundles.values()) {
      const size = bundle.sizeOf(path, frame);
      if (size) return size;
    }
    return null;
  }

  /** A picture from any address. */
  async loadRemote(url: string): Promise<SpriteFrame> {
    const page = await loadPage(url, 1);
    return SpriteFrame.fromTexture(url, page, {
      kind: 'texture',
      file: url,
      resolution: 1,
      width: page.width,
      height: page.height,
    });
  }
}

export const assets = new AssetBundles();
