/*
 * Holds one step of a replay and its byte form. Each public constructor sets the payload of one
 * group of actions and leaves the random state, action and time to the private one. Serialize and
 * Deserialize must agree on the order: four random words, the action, its payload, then the time
 * stamp. The action byte alone tells the reader which payload follows.
 */
using Tilewind.App.Logging;
using Tilewind.Core.Randoms;
using Tilewind.Match3.Model;

namespace Tilewind.Levels.Replays;

public sealed partial class ReplayLevelSystem
{
    /// <summary>One thing that the player did, with the random state before it.</summary>
    public sealed class Record
    {
        public Record(NetRandomGenerationValues randomState, PlayerAction playerAction, Coords position, float timeStamp)
            : this(randomState, playerAction, timeStamp) =>
            Positions.Add(position);

        public Record(
            NetRandomGenerationValues randomState,
            PlayerAction playerAction,
            Coords firstPosition,
            Coords secondPosition,
            float timeStamp)
            : this(randomState, playerAction, timeStamp) =>
            Positions.AddRange([firstPosition, secondPosition]);

        /// <summary>
        /// An integer argument selects this constructor and a float the next one, so the static
        /// type of the argument decides which property is filled.
        /// </summary>
        public Record(NetRandomGenerationValues randomState, PlayerAction playerAction, int addedMoves, float timeStamp)
            : this(randomState, playerAction, timeStamp) =>
            AddedMoves = addedMoves;

        public Record(NetRandomGenerationValues randomState, PlayerAction playerAction, float superDiscoBall, float timeStamp)
            : this(randomState, playerAction, timeStamp) =>
            SuperDiscoBall = superDiscoBall;

        private Record(NetRandomGenerationValues randomState, PlayerAction playerAction, float timeStamp)
        {
            RandomState = randomState;
            PlayerAction = playerAction;
            // A negative time means the present. Zero is a valid time and is kept.
            TimeStamp = timeStamp >= 0 ? timeStamp : (float)FrameTime.UnscaledNow;
        }

        public PlayerAction PlayerAction { get; }

        /// <summary>The cell that was touched; two for a swap.</summary>
        public List<Coords> Positions { get; } = [];

        public NetRandomGenerationValues RandomState { get; }

        public int AddedMoves { get; }

        public float SuperDiscoBall { get; }

        /// <summary>Seconds since the game was started.</summary>
        public float TimeStamp { get; }

        /// <summary>Gives null for an action that this version does not know.</summary>
        public static Record? Deserialize(BinaryReader reader)
        {
            // Arguments are evaluated from left to right, so the four words arrive in the order in
            // which Serialize writes them. The calls below rely on this too.
            var randomState = new NetRandomGenerationValues(
                reader.ReadUInt32(), reader.ReadUInt32(), reader.ReadUInt32(), reader.ReadUInt32());
            var action = (PlayerAction)reader.ReadByte();
            switch (action)
            {
                case PlayerAction.Swap:
                    return new Record(randomState, action, ReadCoord(reader), ReadCoord(reader), reader.ReadSingle());
                case PlayerAction.AddedMoves:
                    // The byte converts to int in preference to float, so this fills AddedMoves
                    // and not SuperDiscoBall.
                    return new Record(randomState, action, reader.ReadByte(), reader.ReadSingle());
                case PlayerAction.SuperDiscoBall:
                    return new Record(randomState, action, reader.ReadSingle(), reader.ReadSingle());
                // Swap (2) and AddedMoves (5) were taken above, which leaves 0, 1, 3, 4, 6 and 7:
                // the actions with one cell.
                case <= PlayerAction.HorizontalBooster:
                    return new Record(randomState, action, ReadCoord(reader), reader.ReadSingle());
                default:
                    QzvDebug.LogErrorFormat(
                        LogCat.Match3,
                        "ReplayLevelSystem.Record.Deserialize: Got unknown Player Action: '{0}'",
                        (byte)action);
                    return null;
            }
        }

        /// <summary>A cell in one byte; no cell comes back as column and row 15.</summary>
        public static void WriteCoord(BinaryWriter writer, Coords coords) =>
            writer.Write(unchecked((byte)((coords.X << 4) | (coords.Y & 15))));

        public static Coords ReadCoord(BinaryReader reader)
        {
            // The column is in the high four bits and the row in the low four. Cell (3, 5) is
            // written as 3 * 16 + 5 = 53 and comes back as 53 >> 4 = 3 and 53 & 15 = 5. Only
            // values from 0 to 15 survive the trip.
            byte value = reader.ReadByte();
            return new Coords(value >> 4, value & 15);
        }

        public void Serialize(BinaryWriter writer)
        {
            writer.Write(RandomState.MX);
            writer.Write(RandomState.MY);
            writer.Write(RandomState.MZ);
            writer.Write(RandomState.MW);
            writer.Write((byte)PlayerAction);
            if (PlayerAction == PlayerAction.AddedMoves)
                writer.Write((byte)Math.Clamp(AddedMoves, 0, byte.MaxValue));
            else if (PlayerAction == PlayerAction.SuperDiscoBall)
                writer.Write(SuperDiscoBall);

            // Positions is empty for AddedMoves and SuperDiscoBall, so those records write no cell
            // after their number.
            foreach (Coords position in Positions)
                WriteCoord(writer, position);

            writer.Write(TimeStamp);
        }
    }
}
