import { isStored } from '@game/Common/stored';

/** A purchase as a store reports it. */
export interface Payment {
  /** The product's name in the store. */
  product?: string;
  /** The store's own name for this one payment: a second report with the same token is the same payment. */
  token?: string;
}

/** Reads `{ shopID, token }`, as values or as a text, or the product's name alone. Throws when it can't trust the token. */
export function readPayment(answer: unknown): Payment {
  const body = parsed(answer);
  return { product: productIn(body), token: isStored(body) ? tokenIn(body.token) : undefined };
}

/** The product alone, of a payment that was not made. */
export const readProduct = (answer: unknown): string | undefined => productIn(parsed(answer));

const productIn = (body: unknown): string | undefined => textIn(isStored(body) ? body.shopID : body);

/**
 * Numbers beyond 2^53 are rounded, also while a text is read: two payments could have the same one. Of anything else the
 * game would not know that it was told before.
 */
function tokenIn(value: unknown): string | undefined {
  if (value === undefined || value === null) return undefined;
  if (typeof value === 'string' || Number.isSafeInteger(value)) return String(value) || undefined;
  throw new Error(`the token ${value} is no text, and may have been rounded`);
}

function parsed(answer: unknown): unknown {
  if (typeof answer !== 'string' || !answer.trimStart().startsWith('{')) return answer;
  try {
    return JSON.parse(answer);
  } catch {
    return answer;
  }
}

const textIn = (value: unknown): string | undefined =>
  typeof value === 'string' || typeof value === 'number' ? String(value) || undefined : undefined;
