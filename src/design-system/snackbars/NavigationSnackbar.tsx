import { SnackbarMessages } from './SnackbarMessages';
import { useSnackbarQueue } from './useSnackbarQueue';

/** Shows what the app tells the member, above every screen and sheet. Mounted once. */
export function NavigationSnackbar() {
  const [queue, setSnackbarQueue] = useSnackbarQueue();
  return (['top', 'bottom'] as const).map((position) => (
    <SnackbarMessages
      key={position}
      messages={queue.filter((message) => message.position === position)}
      setSnackbarQueue={setSnackbarQueue}
    />
  ));
}
