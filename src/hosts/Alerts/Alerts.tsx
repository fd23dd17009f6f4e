import { useLayoutEffect, useState } from 'react';
import { type AlertOptions, bindAlerts } from '../../app/notices';
import { generateUniqueId } from '../../app/utils';
import { Alert } from './Alert';
import { showOverLayers } from './overLayers';

type ShownAlert = { id: string; options: AlertOptions; isDismissed?: boolean };

const dismissed = (alert: ShownAlert): ShownAlert =>
  (alert.options.actions?.length ?? 0) > 1 ? { ...alert, isDismissed: true } : alert;

/** Draws the app's dialogs, the newest on top, and lets the whole app show them while it is drawn itself. */
export const Alerts = () => {
  const [alerts, setAlerts] = useState<ShownAlert[]>([]);

  // Before the effects of the screens, which may already have something to say.
  useLayoutEffect(() => {
    bindAlerts(
      (options) => {
        if (showOverLayers(options)) return;
        setAlerts((shown) => [...shown, { id: generateUniqueId('alert'), options }]);
      },
      () => setAlerts((shown) => shown.map(dismissed)),
    );
    return () => bindAlerts();
  }, []);

  const remove = ({ id, options }: ShownAlert) => {
    setAlerts((shown) => shown.filter((other) => other.id !== id));
    options.onClose?.();
  };

  return alerts.map((alert) => (
    <Alert key={alert.id} {...alert.options} isDismissed={alert.isDismissed} onClose={() => remove(alert)} />
  ));
};
