import type { ReactNode } from 'react';

import { CardTitle } from '@/design-system/cards/CardTitle';
import { formStyles } from '@/design-system/forms/formStyles';
import { ScreenSection } from '@/design-system/forms/ScreenSection';

type FormSectionProps = {
  title: string;
  children: ReactNode;
  hasOptionalText?: boolean;
  isFirst?: boolean;
  isLast?: boolean;
};

export const FormSection = ({ title, children, hasOptionalText, ...rest }: FormSectionProps) => (
  <ScreenSection {...rest} style={formStyles.section}>
    <CardTitle hasOptionalText={hasOptionalText} title={title} />
    {children}
  </ScreenSection>
);
