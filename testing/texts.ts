import { vi } from 'vitest'
import { i18n } from '@/core/i18n/i18n'
import english from '../public/translations/generated/en/translation.json'

// Keeps the texts when a test calls `vi.resetModules`.
vi.mock('@/core/i18n/i18n', (importOriginal) => importOriginal())

// Component tests show the English texts, which don't have to be loaded.
i18n.texts = english
