import { type ComponentType, useEffect, useState } from 'react'
import { UIText } from '@/ui/text/UIText'
import { applyTheme, removeThemeClasses, THEMES } from '@/ui/themes/themes'
import { ToastProvider } from '@/ui/toasts/ToastProvider'
import styles from './GalleryPage.module.css'

/** Every `<Title>.gallery.tsx` is a section of this page. */
const SECTIONS = Object.entries(
  import.meta.glob<ComponentType>('../../**/*.gallery.tsx', { eager: true, import: 'default' }),
).map(([file, Section]) => ({ title: file.split('/').at(-1)!.replace('.gallery.tsx', ''), Section }))

/** Shows developers each piece of the kit in its states, in any theme; `?only=Slides` leaves out all others. */
export default function GalleryPage() {
  const only = new URLSearchParams(window.location.search).get('only')
  const [theme, setTheme] = useState('default')

  useEffect(() => {
    applyTheme(theme)
    return removeThemeClasses
  }, [theme])

  return (
    <main className={styles.page}>
      <header className={styles.header}>
        <UIText variant="h2" weight="extraBold" color="dark">
          Gallery
        </UIText>
        <fieldset className={styles.themes} aria-label="Theme">
          {Object.keys(THEMES).map((name) => (
            <label key={name} className={styles.theme}>
              <input type="radio" name="theme" checked={name === theme} onChange={() => setTheme(name)} />
              {name}
            </label>
          ))}
        </fieldset>
      </header>
      <nav aria-label="Pieces" className={styles.contents}>
        {SECTIONS.map(({ title }) => (
          <a key={title} href={`#${title}`} className={styles.piece}>
            {title}
          </a>
        ))}
      </nav>
      <ToastProvider>
        {SECTIONS.filter(({ title }) => !only || title === only).map(({ title, Section }) => (
          <section key={title} id={title} className={styles.section}>
            <h2 className={styles.title}>{title}</h2>
            <Section />
          </section>
        ))}
      </ToastProvider>
    </main>
  )
}
