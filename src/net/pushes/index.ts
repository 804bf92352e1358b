// Each file of this folder registers its handlers when it loads.
import.meta.glob(['./*.ts', '!./*.test.ts'], { eager: true })
