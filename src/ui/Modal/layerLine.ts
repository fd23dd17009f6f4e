import { createContext, type RefObject, use, useEffect, useRef, useState } from 'react';
import { Platform } from 'react-native';

type Layer = { active: boolean; show: () => void };

/** The time in which the system takes a layer away. */
const LEAVING_TIME = 50;

/** The layers that want to lie directly over one window. The first is shown, the others wait until it has gone. */
const createLine = () => {
  const layers: RefObject<Layer>[] = [];
  return {
    join: (layer: RefObject<Layer>) => {
      layers.push(layer);
      if (layers.length === 1) layer.current.show();
      const leave = () => {
        const wasShown = layers[0] === layer;
        layers.splice(layers.indexOf(layer), 1);
        if (wasShown) layers[0]?.current.show();
      };
      return () => {
        layer.current.active = false;
        setTimeout(leave, LEAVING_TIME);
      };
    },
    isTaken: () => layers.some(({ current }) => current.active),
  };
};

const appLine = createLine();

/** The line of the window around: that of the app, or of the layer within which another one is opened. */
export const LayerLine = createContext(appLine);

/**
 * An iPhone lets a window show one layer: a second one beside it would never appear. Tells when it is this one's turn,
 * and gives the line for the layers within it. One that is out of sight leaves the line, and comes back at its end.
 */
export const useLayerTurn = (active: boolean, isInSight: boolean) => {
  const line = use(LayerLine);
  const [lineWithin] = useState(createLine);
  const [hasTurn, setHasTurn] = useState(Platform.OS !== 'ios');
  const layer = useRef<Layer>({ active, show: () => setHasTurn(true) });
  useEffect(() => {
    layer.current.active = active && isInSight;
  }, [active, isInSight]);
  useEffect(() => {
    if (Platform.OS !== 'ios' || !isInSight) return;
    const leave = line.join(layer);
    return () => {
      setHasTurn(false);
      leave();
    };
  }, [line, isInSight]);
  return { isShown: isInSight && hasTurn, lineWithin };
};

/** Whether what the app itself wants to show would have to wait until a person closes something. */
export const isLayerInTheWay = appLine.isTaken;
