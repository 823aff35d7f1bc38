import { system } from '@engine';

/** The types of an app's answers. */
export enum ReturnType {
  Void = 'V',
  Integer = 'I',
  String = 'Ljava/lang/String;',
}

/** The only way from the game to the app around it. */
export class Native {
  /** Calls a method of the app and returns its answer as a text; without an app the answer is empty. */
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
