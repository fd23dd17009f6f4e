/*
 * Renders a dialog at the end of the document's body and registers it through `openLayer` while it
 * is active and its page is on top. When either ends, the effect's cleanup undoes that. Content
 * that is leaving stays visible but inert, and a covered page hides the layer without unmounting
 * it, so typed text survives.
 */
import {
  type CSSProperties,
  type SyntheticEvent,
  use,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { createPortal } from 'react-dom';
import { keepAboveKeyboard } from './aboveKeyboard';
import { darkenPage } from './darkenPage';
import type { ModalLayerProps } from './ModalLayer.types';
import { openLayer } from './openLayers';
import { IsPageOnTop } from './pageOnTop';

const column: CSSProperties = { display: 'flex', flexDirection: 'column' };

const layerStyle: CSSProperties = {
  ...column,
  position: 'fixed',
  inset: 0,
  outline: 'none',
};

const hidden: CSSProperties = { display: 'none' };

const contentStyle: CSSProperties = {
  ...column,
  position: 'relative',
  boxSizing: 'border-box',
  flex: 1,
  minHeight: 0,
};

/** Events also travel up to the component that shows the layer; a press in a dialog is no press of the row it came from. */
const keepInside = (event: SyntheticEvent) => event.stopPropagation();

/** A layer over the whole page that holds the keyboard while it is open. */
export const ModalLayer = ({ children, active, onRequestClose, dimmed = true, ...names }: ModalLayerProps) => {
  const isPageOnTop = use(IsPageOnTop);
  const isOpen = active && isPageOnTop;
  // Taken during the first render, before the focus can move into the layer.
  const [opener] = useState(() => document.activeElement);
  const layer = useRef<HTMLDivElement>(null);
  const isDark = dimmed && isPageOnTop;
  useLayoutEffect(() => (isDark && layer.current ? darkenPage(layer.current) : undefined), [isDark]);
  // Calls the latest `onRequestClose` without making it a dependency, so a new callback doesn't
  // close and reopen the layer.
  const onEscape = useEffectEvent(onRequestClose);
  useEffect(() => {
    const element = layer.current;
    if (!isOpen || !element) return;
    // A child may have taken the focus already, for instance by autofocus; then the element
    // remembered from the first render counts as the opener.
    const focused = document.activeElement;
    return openLayer({ element, opener: element.contains(focused) ? opener : focused, onEscape: () => onEscape() });
  }, [isOpen, opener]);

  return createPortal(
    <div
      ref={layer}
      role="dialog"
      aria-modal="true"
      {...names}
      tabIndex={-1}
      onClick={keepInside}
      onKeyDown={keepInside}
      style={isPageOnTop ? layerStyle : hidden}
    >
      <div tabIndex={active ? 0 : -1} />
      <div ref={keepAboveKeyboard} inert={!active} style={contentStyle}>
        {children}
      </div>
      <div tabIndex={active ? 0 : -1} />
    </div>,
    document.body,
  );
};
