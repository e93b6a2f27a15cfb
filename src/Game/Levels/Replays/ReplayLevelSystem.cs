/*
 * Keeps the state of one attempt: seed, level, assist values, records and placed boosters.
 * RegisterStartLevel resets it and opens the funnel; after that, each new record goes through Add,
 * which sends the whole text again, and RegisterLevelEnded closes the funnel. SetFromBinaryData
 * fills the same properties from a text instead. Write and Read share one layout without field
 * names, so a change of order or width in one has to be made in the other, and the same holds for
 * Record.Serialize and Record.Deserialize.
 */
using System.Globalization;
using System.Text;
using FBConfig;
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Core.Randoms;
using Tilewind.Match3.Assist;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Inputs;
using Tilewind.Match3.Simulation.Placement;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Services.Analytics.Funnels;

namespace Tilewind.Levels.Replays;

/// <summary>Records one attempt at a level as a string that is short enough for an analytics event.</summary>
public sealed class ReplayLevelSystem
{
    /// <summary>
    /// Written as the first byte of a replay. It does not depend on Version, which keeps the number
    /// of a replay that was loaded.
    /// </summary>
    private const byte WrittenVersion = 5;
    /// <summary>
    /// In bytes; the text in ConfigHash has two hex digits for each, so 40.
    /// </summary>
    private const int ConfigHashSize = 20;
    /// <summary>
    /// The size of a Guid in bytes.
    /// </summary>
    private const int LevelHashSize = 16;

    /// <summary>More than the longest replay needs: 65535 records of 25 bytes, and 255 groups of 255 boosters.</summary>
    private const int MaxBinarySize = 2 * 1024 * 1024;

    /// <summary>The text length of the largest replay if none of it can be compressed.</summary>
    private const int MaxTextLength = MaxBinarySize / 2 * 3;

    /// <summary>A time stamp that stands for the current time.</summary>
    private const float Now = -1;

    /// <summary>
    /// Set when a level starts. An object that has only loaded a replay leaves it false, so adding
    /// records or ending the level does not touch the funnel tracker.
    /// </summary>
    private bool _hasFunnel;

    /// <summary>The format version that was read.</summary>
    public byte Version { get; private set; }

    /// <summary>
    /// Changed only by loading; Write puts false in its place whatever it holds.
    /// </summary>
    public bool HasDebugInfo { get; private set; }

    /// <summary>
    /// Taken when the level starts and again for a move that comes while there are no records.
    /// </summary>
    public uint RandomSeed { get; private set; }

    public string LevelUId { get; private set; } = "";

    /// <summary>
    /// Counted from zero; ToString shows it plus one. The stored form holds 0 to 255.
    /// </summary>
    public int LevelStage { get; private set; }

    /// <summary>The hash of the level table.</summary>
    public string ConfigHash { get; private set; } = "";

    /// <summary>The hash of the level file.</summary>
    public Guid LevelHash { get; private set; }

    public DateTime StartLevelUtc { get; private set; }

    /// <summary>The first event that ran in the level; empty for none.</summary>
    public string GameEvent { get; private set; } = "";

    /// <summary>The boosters that the game placed for the player, keyed by the preceding record.</summary>
    public SortedDictionary<int, List<AutoBooster>> AutoBoosters { get; } = [];

    /// <summary>
    /// In the order of play. AutoBoosters refers to these by index, so removing or moving a record
    /// would attach boosters to the wrong step.
    /// </summary>
    public List<Record> Records { get; } = [];

    public float GetOnAimToWinSkillModifier { get; private set; }

    public float GetOnAimToLoseSkillModifier { get; private set; }

    public bool AimAtWinningLevel { get; private set; }

    public float InitialSuperDiscoBall { get; private set; }

    public string AssistSystemUid { get; private set; } = "";

    /// <summary>
    /// Turns inventory names into the types that are stored. A name without an entry is logged and
    /// skipped. The entries for line boosters give one direction; Turn finds the other.
    /// </summary>
    private static IReadOnlyDictionary<string, AutoBoosterType> AutoBoostersMapping { get; } =
        new Dictionary<string, AutoBoosterType>
        {
            [InventoryBoosters.LineCrushBooster] = AutoBoosterType.LineBreaker,
            [InventoryBoosters.BombBooster] = AutoBoosterType.Bomb,
            [InventoryBoosters.LightningStrikeBooster] = AutoBoosterType.ColorBomb,
            [InventoryBoosters.PropellerBooster] = AutoBoosterType.Propeller,
            [InventoryBoosters.PropellerBoosterButler] = AutoBoosterType.PropellerButler,
            [InventoryBoosters.BombBoosterButler] = AutoBoosterType.BombButler,
            [InventoryBoosters.ColorBombBoosterButler] = AutoBoosterType.ColorBombButler,
            [InventoryBoosters.LineBreakerBoosterButler] = AutoBoosterType.LineBreakerButler,
        };

    public override string ToString()
    {
        // Only group 0 is listed: boosters placed before the first record or right after it. Later
        // groups are left out of this summary.
        List<AutoBooster> applied = AutoBoosters.GetValueOrDefault(0) ?? [];
        string boosters = string.Concat(applied.Select(booster => $"{booster.Type} at {booster.Pos}; "));
        // Numbers with a fraction and the date use the invariant culture, so that the text is the
        // same on every device.
        string[] lines =
        [
            $"Assist System: {AssistSystemUid}; Replay data version: {Version}; Debug info: {HasDebugInfo}",
            $"RandomSystem.Seed: {RandomSeed}",
            $"Level: {LevelUId}.{LevelStage + 1}",
            $"Config hash: {ConfigHash}",
            $"Level hash: {LevelHash:N}",
            string.Create(CultureInfo.InvariantCulture, $"Start level UTC: {StartLevelUtc}"),
            $"Game Event: '{GameEvent}",
            $"Applied boosters: {boosters}",
            $"Action count: {Records.Count}",
            string.Create(CultureInfo.InvariantCulture, $"Assist System Win: {GetOnAimToWinSkillModifier}"),
            string.Create(CultureInfo.InvariantCulture, $"Assist System Lose: {GetOnAimToLoseSkillModifier}"),
            $"Assist System Aim At Winning Level: {AimAtWinningLevel}",
            string.Create(CultureInfo.InvariantCulture, $"Initial Super Disco Ball Value: {InitialSuperDiscoBall}"),
        ];
        return string.Join('\n', lines);
    }

    public byte[] ToBinaryData()
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        Write(writer);
        // GetBuffer avoids a copy but returns the whole buffer, which can be longer than the
        // content, so the span is cut to the written length.
        return LzfCompression.Compress(stream.GetBuffer().AsSpan(0, (int)stream.Length));
    }

    /// <summary>
    /// The counterpart of SetFromBinaryData, which takes this text and not the bytes of
    /// ToBinaryData.
    /// </summary>
    public string GetReplayDataAsString() => Convert.ToBase64String(ToBinaryData());

    /// <summary>Loads a replay from its text, which is treated as untrusted.</summary>
    /// <exception cref="InvalidDataException">The text is no replay; what was read before the fault is kept.</exception>
    public void SetFromBinaryData(string replayText)
    {
        // Runs before any decoding, so an oversized text is refused without allocating its bytes.
        // Base64 needs 4 characters for 3 bytes; the limit of 3 for 2 leaves room for data that
        // grows a little when packed.
        if (replayText.Length is 0 or > MaxTextLength)
            throw new InvalidDataException($"A replay text cannot be {replayText.Length} characters long");

        try
        {
            byte[] data = LzfCompression.Decompress(Convert.FromBase64String(replayText), MaxBinarySize);
            using var reader = new BinaryReader(new MemoryStream(data));
            Read(reader);
        }
        catch (Exception failure) when (failure is FormatException or EndOfStreamException or ArgumentException)
        {
            // These come from bad Base64, from a stream that ends too early and from values such
            // as a start time out of range. An unknown action already raises InvalidDataException,
            // which the filter lets through unchanged.
            throw new InvalidDataException("The replay text is damaged", failure);
        }
    }

    /// <summary>Writes a string with a one-byte length. A longer one is truncated at a character boundary.</summary>
    private static void WriteText(BinaryWriter writer, string text)
    {
        Span<byte> bytes = stackalloc byte[byte.MaxValue];
        // The encoder stops at the last character that fits, where GetBytes would throw for a full
        // buffer. For 254 ASCII letters followed by a two-byte character it gives count 254, and
        // the rest is dropped.
        Encoding.UTF8.GetEncoder().Convert(text, bytes, flush: true, out _, out int count, out _);
        writer.Write((byte)count);
        writer.Write(bytes[..count]);
    }

    /// <summary>
    /// The length byte is read first, as an argument, and then that many bytes. A length of zero
    /// gives an empty string.
    /// </summary>
    private static string ReadText(BinaryReader reader) => Encoding.UTF8.GetString(ReadExactly(reader, reader.ReadByte()));

    private static byte[] ReadExactly(BinaryReader reader, int count)
    {
        // At the end of the stream ReadBytes gives fewer bytes and no exception. Without the check
        // a cut replay would yield short texts and hashes.
        byte[] bytes = reader.ReadBytes(count);
        return bytes.Length == count ? bytes : throw new EndOfStreamException();
    }

    private static byte[] HashBytes(string hash)
    {
        // The array keeps its fixed size whatever the text is: "ab1" gives the byte 0xAB and 19
        // zeros, as the odd digit is ignored. A pair that is not hex gives zero, and digits after
        // the fortieth are not used.
        byte[] bytes = new byte[ConfigHashSize];
        for (int i = 0; i < bytes.Length && (i * 2) + 2 <= hash.Length; i++)
            _ = byte.TryParse(hash.AsSpan(i * 2, 2), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out bytes[i]);

        return bytes;
    }

    private void Write(BinaryWriter writer)
    {
        writer.Write(WrittenVersion);
        writer.Write(false);
        writer.Write(RandomSeed);
        WriteText(writer, LevelUId);
        // Clamped because a plain cast would wrap, turning stage 256 into 0.
        writer.Write((byte)Math.Clamp(LevelStage, 0, byte.MaxValue));
        writer.Write(HashBytes(ConfigHash));
        // Big-endian puts the bytes in the order of the printed digits: a Guid that begins with
        // 00112233 starts with the byte 00, not 33. Read must use the same order, or the first
        // three groups come back reversed.
        writer.Write(LevelHash.ToByteArray(bigEndian: true));
        // Keeps the kind of the time along with its ticks, so it is still UTC after FromBinary.
        writer.Write(StartLevelUtc.ToBinary());
        WriteText(writer, GameEvent);
        WriteAutoBoosters(writer);
        // The two-byte count allows 65535 records. Later ones are dropped, and the count is taken
        // after the cut so that the reader stays in step.
        int recordCount = Math.Min(Records.Count, ushort.MaxValue);
        writer.Write((ushort)recordCount);
        foreach (Record record in Records.Take(recordCount))
            record.Serialize(writer);

        writer.Write(GetOnAimToWinSkillModifier);
        writer.Write(GetOnAimToLoseSkillModifier);
        writer.Write(AimAtWinningLevel);
        writer.Write(InitialSuperDiscoBall);
        WriteText(writer, AssistSystemUid);
    }

    private void WriteAutoBoosters(BinaryWriter writer)
    {
        // Keys and counts have one byte each: what does not fit is left out, so that the rest can still be read.
        var groups = AutoBoosters.Where(group => group.Key <= byte.MaxValue).Take(byte.MaxValue).ToList();
        // A byte can count 255 groups, but keys 0 to 255 are 256. The dictionary is sorted, so if
        // all were in use, key 255 would be the one left out.
        writer.Write((byte)groups.Count);
        foreach ((int key, List<AutoBooster> boosters) in groups)
        {
            int count = Math.Min(boosters.Count, byte.MaxValue);
            writer.Write((byte)key);
            writer.Write((byte)count);
            foreach (AutoBooster booster in boosters.Take(count))
            {
                writer.Write((byte)booster.Type);
                Record.WriteCoord(writer, booster.Pos);
            }
        }
    }

    /// <summary>
    /// Assigns each property as soon as it is read. The two collections are emptied only when their
    /// turn comes, so after a failure early and late properties can belong to different replays.
    /// </summary>
    private void Read(BinaryReader reader)
    {
        Version = reader.ReadByte();
        HasDebugInfo = reader.ReadBoolean();
        RandomSeed = reader.ReadUInt32();
        LevelUId = ReadText(reader);
        LevelStage = reader.ReadByte();
        // Gives 40 lower-case digits, so a hash that was recorded in upper case comes back in
        // lower case.
        ConfigHash = Convert.ToHexStringLower(ReadExactly(reader, ConfigHashSize));
        LevelHash = new Guid(ReadExactly(reader, LevelHashSize), bigEndian: true);
        StartLevelUtc = DateTime.FromBinary(reader.ReadInt64());
        GameEvent = ReadText(reader);
        ReadAutoBoosters(reader);
        Records.Clear();
        int recordCount = reader.ReadUInt16();
        // Nothing tells how many bytes an unknown action has, so the records after it could not be
        // found and reading stops here.
        for (int i = 0; i < recordCount; i++)
            Records.Add(Record.Deserialize(reader) ?? throw new InvalidDataException("The replay has an unknown action"));

        GetOnAimToWinSkillModifier = reader.ReadSingle();
        GetOnAimToLoseSkillModifier = reader.ReadSingle();
        AimAtWinningLevel = reader.ReadBoolean();
        InitialSuperDiscoBall = reader.ReadSingle();
        AssistSystemUid = ReadText(reader);
    }

    private void ReadAutoBoosters(BinaryReader reader)
    {
        AutoBoosters.Clear();
        int groupCount = reader.ReadByte();
        for (int i = 0; i < groupCount; i++)
        {
            int key = reader.ReadByte();
            int count = reader.ReadByte();
            List<AutoBooster> boosters = [];
            for (int j = 0; j < count; j++)
                boosters.Add(new AutoBooster((AutoBoosterType)reader.ReadByte(), Record.ReadCoord(reader)));

            // A key that occurs twice keeps its last group; Add would throw instead.
            AutoBoosters[key] = boosters;
        }
    }

    /// <summary>Starts a new recording for a level.</summary>
    public void RegisterStartLevel(
        ILevel level,
        IConfig config,
        string? activeGameEventUid,
        IPlayerManager playerManager,
        GameController gameController)
    {
        RandomSeed = RandomSystem.Seed;
        // A config without a hash is stored as zero bytes by HashBytes.
        ConfigHash = config.GetHash<ProgressionLevelConfig>() ?? "";
        LevelHash = level.AssetHash;
        LevelUId = level.LevelUid;
        LevelStage = level.Stage;
        GameEvent = activeGameEventUid ?? "";
        // Emptied before the text is made at the end, or the new funnel would start with steps of
        // the previous attempt.
        AutoBoosters.Clear();
        Records.Clear();
        GetOnAimToWinSkillModifier = playerManager.GetOnAimToWinSkillModifier();
        GetOnAimToLoseSkillModifier = playerManager.GetOnAimToLoseSkillModifier();
        AimAtWinningLevel = AssistParams.AimAtWinningLevel;
        InitialSuperDiscoBall = gameController.Settings.SuperDiscoBall;
        AssistSystemUid = level.AssistSystemUid;
        _hasFunnel = true;
        StartLevelUtc = GameLoop.Current.Clock.GetUtcNow().UtcDateTime;
        // Must stay last: the text is built from the properties above, the start time included.
        FunnelTracker.StartFunnel(Funnel.Match3Level, GetReplayDataAsString());
    }

    public void RegisterPlayerMove(NetRandomGenerationValues randomState, IPlayerInput? playerInput)
    {
        // The board may have been dealt again between the start of the level and the first move.
        if (Records.Count == 0)
            RandomSeed = RandomSystem.Seed;

        // Null and inputs without a case give no record. For the others, the static types of the
        // arguments choose the constructor, one cell or two.
        Record? record = playerInput switch
        {
            PlayerInputSingleTap tap => new Record(randomState, PlayerAction.SingleTap, tap.TargetCoords, Now),
            PlayerInputDoubleTap tap => new Record(randomState, PlayerAction.DoubleTap, tap.TargetCoords, Now),
            PlayerInputSwap { CoordsPair: var pair } =>
                new Record(randomState, PlayerAction.Swap, pair.FirstCoords, pair.SecondCoords, Now),
            PlayerInputItemShovel item => new Record(randomState, PlayerAction.Booster, item.TargetCoord, Now),
            PlayerInputItemVerticalBooster item =>
                new Record(randomState, PlayerAction.VerticalBooster, item.TargetCoord, Now),
            PlayerInputItemHorizontalBooster item =>
                new Record(randomState, PlayerAction.HorizontalBooster, item.TargetCoord, Now),
            _ => null,
        };

        // The format has no action for the gale, which players may use all the same.
        if (record is not null)
            Add(record);
        else if (playerInput is not PlayerInputItemReshuffle)
            QzvDebug.LogErrorFormat(LogCat.Match3, "Unsupported player input type: {0}", playerInput);
    }

    public void RegisterSuperBoostActivated(NetRandomGenerationValues randomState, Coords hitPosition) =>
        Add(new Record(randomState, PlayerAction.SuperBoost, hitPosition, Now));

    public void RegisterMovesAdded(NetRandomGenerationValues randomState, int addedMoves) =>
        Add(new Record(randomState, PlayerAction.AddedMoves, addedMoves, Now));

    public void RegisterSuperDiscoBallValueUpdate(NetRandomGenerationValues randomState, float newValue) =>
        Add(new Record(randomState, PlayerAction.SuperDiscoBall, newValue, Now));

    /// <summary>
    /// Boosters gathered here get no record of their own and do not refresh the funnel; the next
    /// call of Add sends them along.
    /// </summary>
    public void RegisterAppliedAutoBoosters(IEnumerable<AutoBoostInstance> boosters)
    {
        List<AutoBooster> applied = [];
        foreach (AutoBoostInstance booster in boosters)
        {
            // Stops at the first booster that is out of the grid. Those before it are still stored
            // below, and those after it are not examined. A null cell does not equal OutOfGrid, so
            // it does not end the loop.
            if (booster.CellPos == Coords.OutOfGrid)
            {
                QzvDebug.LogError(LogCat.Match3, $"Applied Booster {booster.Name} is out of grid");
                break;
            }

            if (AutoBoostersMapping.TryGetValue(booster.Name, out AutoBoosterType type))
            {
                // The direction comes from ExtraInfo, and a null cell is stored as OutOfGrid.
                applied.Add(new AutoBooster(Turn(type, booster.ExtraInfo), booster.CellPos ?? Coords.OutOfGrid));
                continue;
            }

            QzvDebug.LogErrorFormat(
                LogCat.Match3,
                "ReplaySystem: cannot register applied auto booster: {0} at {1}",
                booster.Name,
                booster.CellPos);
        }

        // Without this, a call that stored nothing would still create an empty group and use up
        // one of the 255 that can be written.
        if (applied.Count == 0)
            return;

        // Points at the latest record: with five records the key is 4. With none it is 0, the same
        // as with one, so the two cases share a list and the new boosters go to its end.
        int key = Math.Max(Records.Count - 1, 0);
        if (AutoBoosters.TryGetValue(key, out List<AutoBooster>? earlier))
            earlier.AddRange(applied);
        else
            AutoBoosters[key] = applied;
    }

    public void RegisterLevelEnded()
    {
        if (_hasFunnel)
            FunnelTracker.EndFunnel(Funnel.Match3Level);
    }

    /// <summary>
    /// Only a vertical line booster, plain or butler, changes its type. Null, other directions and
    /// other types pass through.
    /// </summary>
    private static AutoBoosterType Turn(AutoBoosterType type, SimplifiedDirections? line) => (type, line) switch
    {
        (AutoBoosterType.LineBreaker, SimplifiedDirections.Vertical) => AutoBoosterType.ColumnBreaker,
        (AutoBoosterType.LineBreakerButler, SimplifiedDirections.Vertical) => AutoBoosterType.ColumnBreakerButler,
        _ => type,
    };

    private void Add(Record record)
    {
        Records.Add(record);
        // Replaces the text with one built from all records so far, so the tracker holds the full
        // replay after each step. The cost of a step therefore grows with the number of records.
        if (_hasFunnel)
            FunnelTracker.ReplaceFunnel(Funnel.Match3Level, GetReplayDataAsString());
    }

    /// <summary>A special tile and the cell where it was placed.</summary>
    public readonly record struct AutoBooster(AutoBoosterType Type, Coords Pos);

    /// <summary>One player input, with the random state before it.</summary>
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
        /// Chosen for an int or a byte, while a float goes to the next constructor. Changing the
        /// type of an argument would silently fill the other property.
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
            // Any negative value, such as Now, is replaced by the current time. Zero counts as a
            // real time.
            TimeStamp = timeStamp >= 0 ? timeStamp : (float)FrameTime.UnscaledNow;
        }

        public PlayerAction PlayerAction { get; }

        /// <summary>The cell that was touched; two for a swap.</summary>
        public List<Coords> Positions { get; } = [];

        public NetRandomGenerationValues RandomState { get; }

        /// <summary>
        /// Zero unless the action is AddedMoves. Stored in one byte, so 300 comes back as 255 and a
        /// negative number as 0.
        /// </summary>
        public int AddedMoves { get; }

        public float SuperDiscoBall { get; }

        /// <summary>Seconds since the game was started.</summary>
        public float TimeStamp { get; }

        /// <summary>Reads a record. Returns null for an action that this version does not know.</summary>
        public static Record? Deserialize(BinaryReader reader)
        {
            // C# evaluates arguments from left to right, so these reads follow the order MX, MY,
            // MZ, MW of Serialize. The nested reads in the cases below depend on the same rule.
            var randomState = new NetRandomGenerationValues(
                reader.ReadUInt32(), reader.ReadUInt32(), reader.ReadUInt32(), reader.ReadUInt32());
            var action = (PlayerAction)reader.ReadByte();
            switch (action)
            {
                case PlayerAction.Swap:
                    return new Record(randomState, action, ReadCoord(reader), ReadCoord(reader), reader.ReadSingle());
                case PlayerAction.AddedMoves:
                    // A byte prefers the int constructor over the float one, so the value lands in
                    // AddedMoves.
                    return new Record(randomState, action, reader.ReadByte(), reader.ReadSingle());
                case PlayerAction.SuperDiscoBall:
                    return new Record(randomState, action, reader.ReadSingle(), reader.ReadSingle());
                // Holds for the actions with a single cell: 0, 1, 3, 4, 6 and 7. The cases above
                // have already taken 2 and 5, and 8 is higher.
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

        /// <summary>Writes a cell as one byte. A missing cell is read back as column 15, row 15.</summary>
        public static void WriteCoord(BinaryWriter writer, Coords coords) =>
            writer.Write(unchecked((byte)((coords.X << 4) | (coords.Y & 15))));

        public static Coords ReadCoord(BinaryReader reader)
        {
            // Undoes WriteCoord: column 2 and row 9 are packed as 2 * 16 + 9 = 41, and 41 gives 41
            // >> 4 = 2 and 41 & 15 = 9. Each part is 0 to 15, so a negative coordinate never comes
            // back as such.
            byte value = reader.ReadByte();
            return new Coords(value >> 4, value & 15);
        }

        /// <summary>
        /// Takes 22 bytes for one cell or added moves, 23 for a swap and 25 for a disco ball value:
        /// 16 for the random state, 1 for the action, 4 for the time and the payload between them.
        /// </summary>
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

            // Empty for the two actions with a number, so number and cells never occur together.
            // The count of cells is not written; the reader knows it from the action.
            foreach (Coords position in Positions)
                WriteCoord(writer, position);

            writer.Write(TimeStamp);
        }
    }
}
