import { HttpService, resolveService } from '@/corekit'

/** What the park's weather station measured last. */
export interface EnvironmentReading {
  /** Degrees Celsius. */
  Temperature?: number
  /** Percent. */
  Humidity?: number
  /** Percent. */
  Battery?: number
  /** Millimetres in all. */
  Rainfall?: number
  /** Lux. */
  Illumination?: number
  /** Hectopascal. */
  Pressure?: number
  /** Degrees. */
  Wind_direction?: number
  /** Metres per second. */
  Wind_speed?: number
}

export class IOTService extends HttpService<EnvironmentReading> {
  constructor() {
    super('IOT/Index')
  }

  getEnvironmentMonitor(): Promise<EnvironmentReading | undefined> {
    return this.httpGet('GetEnvironmentMonitor')
  }
}

export const iotService = resolveService(IOTService)
