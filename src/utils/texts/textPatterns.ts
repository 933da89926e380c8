export const HTML_ENTITIES_REGEX = /&(?:#\d+|#x[\da-fA-F]+|\w+);/g;

/** The vintage at the end of a label's text: any number of digits, also in braces. */
export const LAST_FOUR_CHARACTERS_ARE_DIGITS_REGEX = /[\d{}]+$/;

export const LEADING_ZEROS = /^0+/;
export const LEADING_NUMBERS = /^(\d+)/;

/** The assistant writes its line breaks as a backslash and an "n". */
export const NEW_LINE_BREAKS = /\\n/g;

/** The assistant's wine markers, such as "((iWine 112015))". The lookahead limits backtracking in long texts. */
export const DOUBLE_PARANTHESES_iWINE = /\(\((?:(?!iWine\s*\d)[^)])*iWine\s*(\d+)[^)]*\)\)/g;
/** The assistant's other remarks, with the space before them. */
export const DOUBLE_PARANTHESES_CONTENT = /\s*\(\(.*?\)\)/g;

/** Parts of a bin's name: the text before the first digit, and each number. */
export const SPLIT_ON_LETTERS_AND_NUMBERS = /^\D+|\d+/g;

/** Also those of pasted and dictated texts, such as quotation marks and line breaks, and the dot of "St.Emilion". */
export const SEARCH_CHARACTERS_REPLACED_BY_SPACES = /[\s,;:!?()"“”„«»‘’'`´\u2010-\u2014-]|\.(?=[^\s.\d]{2})/g;

/** The prefix and suffix of the wine id in the service's own barcodes. */
export const QV_WINE_BARCODE = /^W|_[^_]*$/g;

// The website's hosts, as mentioned in texts. To check the host of a URL, parse it instead.
export const QUORVEL_COM_REGEX = /quorvel\.com/i;
export const SUPPORT_QUOERVEL_COM_REGEX = /support\.quorvel\.com/i;

export const REMOVE_FIRST_SLASH = /^\//;

export const NAME_REGEX = /\S+\s\S+/;
export const NUMBERS_ONLY = /\d+/g;
export const WINE_LINK_iWINE = /^wine:\/\/(.+)$/;

// Sources of regular expressions for whole inputs.
export const DIGITS = '^-?[0-9]\\d*$';
export const POSITIVE_DIGITS = '^[0-9]\\d*$';
export const POSITIVE_DIGITS_MAX_100 = '^[1-9][0-9]?$|^100$';
