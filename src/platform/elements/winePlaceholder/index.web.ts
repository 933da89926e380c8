import type { WinePlaceholder } from './types';

const [width, height] = [300, 400];

/** The picture that phones have as a file. A browser would have to fetch that, and fail just when photos fail too. */
const picture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">
<linearGradient id="ground" x2="0" y2="1"><stop stop-color="#f4f4f5"/><stop offset="1" stop-color="#e4e4e7"/></linearGradient>
<linearGradient id="glass" gradientUnits="userSpaceOnUse" x1="96" x2="204">
<stop stop-color="#aaaab3"/><stop offset=".22" stop-color="#c8c8cf"/><stop offset=".5" stop-color="#b4b4bc"/><stop offset="1" stop-color="#9a9aa4"/>
</linearGradient>
<path fill="url(#ground)" d="M0 0h${width}v${height}H0z"/>
<ellipse fill="#d4d4d8" cx="150" cy="352" rx="66" ry="7"/>
<path fill="url(#glass)" d="M132 66v62c0 22-36 30-36 72v140q0 12 12 12h84q12 0 12-12V200c0-42-36-50-36-72V66z"/>
<path fill="#868690" fill-opacity=".5" d="M132 66h36v44h-36z"/>
<rect fill="url(#glass)" x="129" y="44" width="42" height="22" rx="4"/>
<path fill="#fafafa" d="M96 216h108v88H96z"/>
<path fill="none" stroke="#d4d4d8" stroke-width="2" d="M104 224h92v72h-92z"/>
<path stroke="#c4c4cb" stroke-linecap="round" stroke-width="6" d="M127 243h46M133 277h34"/>
<path stroke="#dcdce0" stroke-linecap="round" stroke-width="4" d="M118 258h64"/>
</svg>`;

export const WINE_PLACEHOLDER_IMAGE: WinePlaceholder = {
  uri: URL.createObjectURL(new Blob([picture], { type: 'image/svg+xml' })),
  width,
  height,
};
