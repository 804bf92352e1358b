import type { ReplyOf } from '#/protocol'
import type { CrateRecord, FlightRecord } from '#/protocol/airDrops'
import { recordsOf, sameId } from '../../store'

/** The plane: it flies from `Start` to `End`, and drops on its way. */
export interface AirPlaneData {
  Start: number
  End: number
  Drops: { time: number; point: number }[]
}

/** Crates that fall over the world map. Times are server seconds. */
export class AirDropData {
  Start?: number
  End?: number
  Round?: number
  AirPlaneData: AirPlaneData = { Start: 0, End: 0, Drops: [] }
  /** Also the crates that are gone, until all come anew. */
  Points: CrateRecord[] = []

  UpdateData(data?: ReplyOf<'GET_AIRDROP_INFO'> | null): void {
    if (!data) return
    this.Start = data.start
    this.End = data.end
    this.Round = data.round
    this.UpdatePlaneData(data.airplane)
    this.Points = recordsOf(data.infos, 'infos', dropPoint)
  }

  /** Without a plane nothing flies. */
  UpdatePlaneData(plane?: FlightRecord | null): void {
    this.AirPlaneData = {
      Start: plane?.start ?? 0,
      End: plane?.end ?? 0,
      Drops: recordsOf(plane?.drops, 'drops', ({ time, point }) => ({ time, point })),
    }
  }

  UpdateDropData(data?: { info: CrateRecord } | null): void {
    if (!data?.info) return
    const known = this.Points.find(({ id }) => sameId(id, data.info.id))
    if (known) Object.assign(known, dropPoint(data.info))
    else this.Points.push(dropPoint(data.info))
  }
}

const dropPoint = ({ id, point, state, item }: CrateRecord): CrateRecord => ({ id, point, state, item })
