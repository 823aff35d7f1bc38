/** The length stands in front of every message, and counts itself. */
const HEAD = 2;
/** The server closes each message with a byte of its own. */
const TAIL = 1;
const MOST = 0xffff;

/** One message on the line to the game server: JSON with a frame round it. */
export class SocketFrame {
  static encode(message: object): ArrayBuffer {
    const body = new TextEncoder().encode(JSON.stringify(message));
    const length = body.length + HEAD;
    if (length > MOST) throw new Error(`a message of ${length} bytes is too long for its frame`);
    const frame = new Uint8Array(length);
    new DataView(frame.buffer).setUint16(0, length);
    frame.set(body, HEAD);
    return frame.buffer;
  }

  /** The content of a frame, or undefined for an empty one. Throws when it is no JSON. */
  static decode(frame: ArrayBuffer): unknown {
    const body = new Uint8Array(frame).subarray(HEAD, -TAIL);
    return body.length ? JSON.parse(new TextDecoder().decode(body)) : undefined;
  }
}
