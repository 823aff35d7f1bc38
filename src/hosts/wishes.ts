/** What the address asks the page to play: one of some words, such as `?video=late`. */
export const wishedFor = <Wish extends string>(name: string, wishes: readonly Wish[]): Wish | undefined =>
  wishes.find((wish) => wish === new URLSearchParams(location.search).get(name));
