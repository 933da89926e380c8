/** Screen readers on phones go by the position of the rows. */
export { View as OrderedRow } from 'react-native';
