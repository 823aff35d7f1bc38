import { isStored } from '@game/Common/stored';

/** A purchase as a store reports it. */
export interface Payment {
  /** The product's name in the store. */
  product?: string;
  /** The store's own name for this one payment: a second report with the same token is the same payment. */
  token?: string;
}

/** Reads `{ shopID, token }`, as values or as a text, or the product's name alone. */
export function readPayment(answer: unknown): Payment {
  const body = parsed(answer);
  if (!isStored(body)) return { product: textIn(body) };
  return { product: textIn(body.shopID), token: textIn(body.token) };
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
