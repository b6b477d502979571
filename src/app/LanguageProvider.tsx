/*
 * Holds the chosen language in React state and hands it, with its texts and its setter, to the
 * components below. The choice lasts only as long as the provider stays mounted.
 */
import { createContext, type PropsWithChildren, useContext, useMemo, useState } from 'react';

import { availableLanguages, defaultLanguage, translations } from '@/lib/languages';

type Language = (typeof availableLanguages)[number];

type LanguageValue = {
  language: Language;
  setLanguage: (language: Language) => void;
  /** The texts of the current language. */
  t: (typeof translations)[Language];
  availableLanguages: typeof availableLanguages;
};

/**
 * Null marks a missing provider, which the hook turns into an error.
 */
const LanguageContext = createContext<LanguageValue | null>(null);

export function LanguageProvider({ children }: PropsWithChildren) {
  const [language, setLanguage] = useState<Language>(defaultLanguage);
  // Keeps the same object until the language changes, so other renders don't disturb the readers.
  const value = useMemo(() => ({ language, setLanguage, t: translations[language], availableLanguages }), [language]);
  return <LanguageContext.Provider value={value}>{children}</LanguageContext.Provider>;
}

export function useLanguage() {
  const value = useContext(LanguageContext);
  if (!value) throw new Error('useLanguage must be used within a LanguageProvider');
  return value;
}
