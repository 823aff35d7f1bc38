import { system } from '@engine';

/** What an app's method gives back. */
export enum ReturnType {
  Void = 'V',
  Integer = 'I',
  String = 'Ljava/lang/String;',
}

/** The one way from the game to the app round it. */
export class Native {
  /** Calls a method of the app and gives back its answer as a text; without an app the answer is empty. */
  static invoke(
    iosClass: string,
    androidClass: string,
    method: string,
    argument?: unknown,
    returnType?: ReturnType,
  ): string {
    return system.invoke?.(iosClass, androidClass, method, argument, returnType) ?? '';
  }
}
