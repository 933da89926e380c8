import { ThemeProvider } from 'expo-router/react-navigation';
import { useEffect, type ComponentProps, type ReactNode } from 'react';
import { PaperProvider } from 'react-native-paper';

import { DialogHost } from '@/design-system/dialogs/DialogHost';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { FilteredBottlesProvider } from '@/features/collection/FilteredBottlesProvider';
import { crashReporter } from '@/platform/reports/crashReporter';
import { describeError } from '@/utils/describeError';
import { NotificationProvider } from '@/widgets/notifications/NotificationProvider';

import { usePreloader } from './session/usePreloader';
import { useLoadFonts } from './useLoadFonts';

/** React Native Paper's own icons would need a font that the app doesn't include. */
const PaperProviderIcon = (props: object) => <QuorvelIcon {...(props as ComponentProps<typeof QuorvelIcon>)} />;

const paperSettings = { icon: PaperProviderIcon };

export function AdditionalProviders({ children }: { children: ReactNode }) {
  usePreloader();
  const theme = useCustomTheme();
  const [areFontsLoaded, fontError] = useLoadFonts();

  useEffect(() => {
    if (fontError) crashReporter.report('Fonts failed to load', JSON.stringify(describeError(fontError)));
  }, [fontError]);

  // If they fail to load, the app is readable in the system's fonts.
  if (!areFontsLoaded && !fontError) return null;
  return (
    <ThemeProvider value={theme}>
      <PaperProvider theme={theme} settings={paperSettings}>
        <FilteredBottlesProvider>
          <NotificationProvider>
            <DialogHost>{children}</DialogHost>
          </NotificationProvider>
        </FilteredBottlesProvider>
      </PaperProvider>
    </ThemeProvider>
  );
}
