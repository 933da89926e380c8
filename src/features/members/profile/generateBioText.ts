type BioTexts = {
  biography: string;
  favoriteRegion: string;
  dreamWine: string;
  favoriteRegionMessage: string;
  dreamWineMessage: string;
};

/** One text with bold captions, for `ReadMore`. */
export const generateBioText = ({
  biography,
  favoriteRegion,
  dreamWine,
  favoriteRegionMessage,
  dreamWineMessage,
}: BioTexts) =>
  [
    // Many texts end with blank lines.
    biography.trim() && `${biography.trim()}\n\n`,
    favoriteRegion && `[b]${favoriteRegionMessage}[/b] ${favoriteRegion}\n`,
    dreamWine && `[b]${dreamWineMessage}[/b] ${dreamWine}\n`,
  ].join('');
