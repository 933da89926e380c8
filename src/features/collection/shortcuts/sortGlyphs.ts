/** The glyph of a direction. The icon font names them by how the bars grow, not by the order that they stand for. */
export const SORT_GLYPHS = { asc: 'SortDescending', desc: 'SortAscending' } as const;
