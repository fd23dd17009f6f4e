/*
 * Shows components in their states, found by the folder and file they lie in. Each file becomes an
 * entry, each entry a lazy component, and rendering that component loads the file. The links and
 * the page both read the same entries, and the chosen name, empty for all, decides what is shown.
 */
import { Component, lazy, type ReactNode, Suspense } from 'react';
import type { Exhibit } from './exhibit';

type Entry = { group: string; name: string; load: () => Promise<Exhibit> };

/**
 * Matches exactly one folder deep and only .tsx, so this file and plain .ts helpers stay out.
 * Nothing loads until load is called.
 */
const entries = Object.entries(import.meta.glob<Exhibit>('./*/*.tsx')).map(([path, load]): Entry => {
  // './fields/Input.tsx' splits into '.', 'fields' and 'Input.tsx', giving group fields and name
  // Input. Names serve as addresses and keys, so they must be unique across folders.
  const [, group = '', file = ''] = path.split('/');
  return { group, name: file.replace('.tsx', ''), load };
});

/** One broken component leaves the others to be seen. */
class Guard extends Component<{ children: ReactNode }, { failure?: unknown }> {
  override state: { failure?: unknown } = {};

  static getDerivedStateFromError(failure: unknown) {
    return { failure };
  }

  override render() {
    // Tests for the key, not the value, so a thrown undefined counts too. The message stays until
    // the guard is mounted anew.
    return 'failure' in this.state ? <pre role="alert">{String(this.state.failure)}</pre> : this.props.children;
  }
}

const toComponent = ({ name, load }: Entry) =>
  lazy(async () => {
    // Without a height the stage grows with its content.
    const { states, size: { width = 340, height } = {} } = await load();
    return {
      default: () => (
        <section className="component">
          <h2>{name}</h2>
          <div className="states">
            {Object.entries(states).map(([title, content]) => (
              <figure key={title} className="state">
                <figcaption>{title}</figcaption>
                <div className="stage" style={{ width, height }}>
                  <Guard>{content}</Guard>
                </div>
              </figure>
            ))}
          </div>
        </section>
      ),
    };
  });

/**
 * Made once, outside rendering: a new lazy type on each render would remount and lose its state.
 */
const exhibits = entries.map((entry) => ({ ...entry, Exhibit: toComponent(entry) }));

const Links = ({ chosen }: { chosen: string }) =>
  [...new Set(entries.map(({ group }) => group))].map((group) => (
    <div key={group}>
      <h2>{group}</h2>
      {entries
        .filter((entry) => entry.group === group)
        .map(({ name }) => (
          <a key={name} href={`/kit/${name}`} aria-current={name === chosen ? 'page' : undefined}>
            {name}
          </a>
        ))}
    </div>
  ));

/** Every component with its states; one alone where the address names it. */
export const Showroom = ({ chosen }: { chosen: string }) => {
  // An unknown name leaves the list empty, which brings up the message below.
  const shown = exhibits.filter(({ name }) => !chosen || name === chosen);
  return (
    <div className="showroom">
      <nav>
        <a href="/kit" aria-current={chosen ? undefined : 'page'}>
          All
        </a>
        <Links chosen={chosen} />
      </nav>
      <main>
        {shown.length === 0 && <p>{`There is no ${chosen} here.`}</p>}
        {shown.map(({ name, Exhibit }) => (
          <Guard key={name}>
            <Suspense>
              <Exhibit />
            </Suspense>
          </Guard>
        ))}
      </main>
    </div>
  );
};
