declare module 'react-native-web/dist/exports/Text/TextAncestorContext' {
  import type { Context } from 'react';

  /** Whether the element stands within a text. */
  const TextAncestorContext: Context<boolean>;
  export default TextAncestorContext;
}
