import { StyleSheet, type TextStyle } from 'react-native';

import { LightTheme } from '../theme/LightTheme';
import { fontConfig, type TextVariant } from '../theme/typography';

const { colors, roundness, spacing } = LightTheme;

// Without `fontWeight`: the family alone selects the font file, and a weight would make the system look for another.
const face = (variant: TextVariant): TextStyle => ({ fontFamily: fontConfig[variant].fontFamily });
const font = (variant: TextVariant): TextStyle => ({ ...face(variant), lineHeight: fontConfig[variant].lineHeight });

const heading = (variant: TextVariant, marginTop: number): TextStyle => ({
  ...font(variant),
  color: colors.text,
  fontSize: fontConfig[variant].fontSize,
  marginTop,
});

const code: TextStyle = { backgroundColor: colors.gray[100], color: colors.text, fontFamily: 'monospace' };

/** One style per element. Inline elements don't set the font size and line height. */
export const markdownStyles = StyleSheet.create({
  paragraph: { marginVertical: spacing.base },
  // Without a colour, so that emphasized words in a link look like one.
  strong: face('button'),
  em: face('italic'),
  link: { ...face('button'), color: colors.primary },
  del: { textDecorationLine: 'line-through' },
  codespan: code,

  heading1: heading('headlineXL', spacing.largest),
  heading2: heading('headlineLarge', spacing.largest),
  heading3: heading('headlineMedium', spacing.largest),
  heading4: heading('headlineSmall', spacing.largest),
  heading5: heading('headlineXS', spacing.padding),
  heading6: heading('headlineXS', spacing.padding),

  list: { marginVertical: spacing.base },
  listItem: { flexDirection: 'row', gap: spacing.base, marginTop: spacing.smallest },
  listMarker: { minWidth: spacing.large, textAlign: 'right' },
  listContent: { flex: 1 },

  blockquote: { borderLeftColor: colors.gray[300], borderLeftWidth: spacing.tiny, paddingLeft: spacing.baseAndAHalf },
  code: { ...code, borderRadius: roundness, marginVertical: spacing.base, overflow: 'hidden', padding: spacing.base },
  hr: {
    borderBottomColor: colors.gray[400],
    borderBottomWidth: spacing.hairline,
    marginBottom: spacing.large,
    marginTop: spacing.largest,
    opacity: 0.5,
  },
  image: { borderRadius: roundness, marginHorizontal: spacing.smaller, overflow: 'hidden' },

  table: {
    borderColor: colors.gray[400],
    borderRadius: roundness,
    borderWidth: StyleSheet.hairlineWidth,
    flexGrow: 1,
    marginVertical: spacing.base,
    overflow: 'hidden',
  },
  tableHead: { backgroundColor: colors.gray[100] },
  tableRow: {
    borderBottomColor: colors.gray[400],
    borderBottomWidth: StyleSheet.hairlineWidth,
    flexDirection: 'row',
  },
  // The table's own border follows.
  lastRow: { borderBottomWidth: 0 },
  tableCell: { flex: 1, padding: spacing.small },
  wideTable: { minWidth: '100%' },
  wideTableCell: { flexGrow: 1, padding: spacing.small, width: 120 },
});

export const getBodyStyle = (variant: TextVariant): TextStyle => ({ ...font(variant), color: colors.text });
