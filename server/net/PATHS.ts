/** Where the two WebSocket services listen. The client knows the first; the login reply tells it the second. */
export const PATHS = { login: '/test_websocket', game: '/game_websocket' } as const
