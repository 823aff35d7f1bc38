/** Files that some hosts store for a game; they outlive the page. */
export interface HostFiles {
  /** Fails when there is no such file. */
  read(name: string): Promise<Uint8Array>;
  write(name: string, content: Uint8Array): Promise<void>;
  /** Fetches a file from a server; anything but success is a failure. `onProgress` gets the fraction that has come. */
  download(url: string, onProgress?: (fraction: number) => void): Promise<Uint8Array>;
}
