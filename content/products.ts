/** What is sold for money, by its name in the store. */
export const product = (name: string) => `com.quorvane.${name}`;

export const GROWTH_FUND = product('growthfunds');
export const BATTLE_PASS = product('battlepass');
