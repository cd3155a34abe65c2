import { cleanup } from '@testing-library/react'
import { afterEach } from 'vitest'

// Each component test begins on an empty page.
afterEach(cleanup)
