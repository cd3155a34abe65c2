const write =
  (level: 'info' | 'warn' | 'error', tag: string, color: string) =>
  (...parts: unknown[]) =>
    console[level](`%c${tag}%c`, `color: ${color}; font-weight: bold`, '', ...parts)

export const socketLog = {
  info: write('info', '[PushGatewaySocket]', '#13a5d3'),
  warn: write('warn', '[PushGatewaySocket WARN]', '#ff731e'),
  error: write('error', '[PushGatewaySocket ERROR]', '#ff443d'),
}
