import { createContext, use, useEffect, useState, type Dispatch, type ReactNode, type SetStateAction } from 'react';
import { StyleSheet, View } from 'react-native';
import { Portal } from 'react-native-paper';

const DialogCountContext = createContext<Dispatch<SetStateAction<number>>>(() => {});

/** Shows dialogs above its children, and hides these from screen readers while one is open. */
export function DialogHost({ children }: { children: ReactNode }) {
  const [dialogCount, setDialogCount] = useState(0);
  return (
    <DialogCountContext value={setDialogCount}>
      <Portal.Host>
        {/* Not `collapsable`: otherwise each dialog would move the native views of the app to another parent. */}
        <View aria-hidden={dialogCount > 0} collapsable={false} style={styles.app}>
          {children}
        </View>
      </Portal.Host>
    </DialogCountContext>
  );
}

/** Hides the app from screen readers while the caller is mounted. */
export function useCoverApp() {
  const setDialogCount = use(DialogCountContext);
  useEffect(() => {
    setDialogCount((count) => count + 1);
    return () => setDialogCount((count) => count - 1);
  }, [setDialogCount]);
}

const styles = StyleSheet.create({ app: { flex: 1 } });
