/*
 * Shows a header that opens and closes a body beneath it. The open state lives here, and a press
 * and the owner's prop both pass through the same toggle, so the callbacks run either way.
 */
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { AnimatedView } from '../motion';
import { Touchable } from '../Touchable';

type CollapsibleProps = {
  renderHeader: (open: boolean) => ReactNode;
  /** Called only while the section is open. */
  renderBody: () => ReactNode;
  /** Opens the section each time it becomes true. */
  expanded?: boolean;
  /** Gets the section's view, for a list to bring it into sight. */
  onExpand?: (section: View) => void;
  onCollapse?: () => void;
  style?: StyleProp<ViewStyle>;
};

const appear = { from: { opacity: 0 }, to: { opacity: 1 } };

export const Collapsible = ({
  renderHeader,
  renderBody,
  expanded = false,
  onExpand,
  onCollapse,
  style,
}: CollapsibleProps) => {
  // Closed at the first render even if the prop is true; the effect opens it once the view is
  // there to hand over.
  const [open, setOpen] = useState(false);
  const section = useRef<View>(null);

  const toggle = () => {
    // The callbacks run before the state changes, so a list that wants the opened height must wait
    // for the layout.
    if (open) onCollapse?.();
    else if (section.current) onExpand?.(section.current);
    setOpen(!open);
  };
  // Reads the current state without making the effect depend on it. As a dependency, closing by a
  // press would run the effect again and reopen the section while the prop is true.
  const expand = useEffectEvent(() => {
    if (!open) toggle();
  });
  useEffect(() => {
    if (expanded) expand();
  }, [expanded]);

  // Keeps the native view from being optimised away, since the ref needs it.
  return (
    <View ref={section} collapsable={false} style={style}>
      <Touchable aria-expanded={open} onPress={toggle}>
        {renderHeader(open)}
      </Touchable>
      {open && (
        <AnimatedView style={{ paddingVertical: 10, animationName: appear, animationDuration: 200 }}>
          {renderBody()}
        </AnimatedView>
      )}
    </View>
  );
};
