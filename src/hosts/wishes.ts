/** What the address asks the page to play, such as `?video=late`: one of the given words. */
export const wishedFor = <Wish extends string>(name: string, wishes: readonly Wish[]): Wish | undefined =>
  wishes.find((wish) => wish === new URLSearchParams(location.search).get(name));
