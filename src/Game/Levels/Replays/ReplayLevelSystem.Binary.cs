/*
 * Turns the state of a recorded level into packed bytes or Base64 text, and back. Writing runs
 * from GetReplayDataAsString through ToBinaryData to Write; reading runs from SetFromBinaryData to
 * Read. The stream carries no field names or offsets, so Write and Read must handle the same
 * fields in the same order and widths, and so must the paired helpers for texts and boosters. Each
 * record writes and reads its own bytes through Record.
 */
using System.Buffers.Binary;
using System.Globalization;
using System.Text;

namespace Tilewind.Levels.Replays;

public sealed partial class ReplayLevelSystem
{
    /// <summary>
    /// Goes out as the first byte of a replay; Read puts that byte into Version.
    /// </summary>
    private const byte WrittenVersion = 5;
    private const int ConfigHashSize = 20;
    private const int LevelHashSize = 16;

    /// <summary>More than the longest replay needs: 65535 records of 25 bytes, and 255 groups of 255 boosters.</summary>
    private const int MaxBinarySize = 2 * 1024 * 1024;

    /// <summary>The same as packed text, where nothing in it could be packed.</summary>
    private const int MaxTextLength = MaxBinarySize / 2 * 3;

    public byte[] ToBinaryData()
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        Write(writer);
        // The buffer of the stream can be longer than what was written, so only the first Length
        // bytes are packed.
        return LzfCompression.Compress(stream.GetBuffer().AsSpan(0, (int)stream.Length));
    }

    public string GetReplayDataAsString() => Convert.ToBase64String(ToBinaryData());

    /// <summary>Takes over a replay text, which may come from anywhere.</summary>
    /// <exception cref="InvalidDataException">The text is no replay; what was read before the fault is kept.</exception>
    public void SetFromBinaryData(string replayText)
    {
        // The length is checked before decoding, so that an oversized text costs no memory for its
        // bytes.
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
            // Bad Base64 gives a FormatException, a cut stream an EndOfStreamException, and a
            // start time out of range an ArgumentException. The InvalidDataException for an
            // unknown action is not in the filter and leaves with its own message.
            throw new InvalidDataException("The replay text is damaged", failure);
        }
    }

    /// <summary>A text that is too long for its one byte of length is cut after a whole character.</summary>
    private static void WriteText(BinaryWriter writer, string text)
    {
        Span<byte> bytes = stackalloc byte[byte.MaxValue];
        // Convert stops when the 255 bytes are full, where GetBytes would throw. With 254 ASCII
        // letters and then a two-byte character, count is 254.
        Encoding.UTF8.GetEncoder().Convert(text, bytes, flush: true, out _, out int count, out _);
        writer.Write((byte)count);
        writer.Write(bytes[..count]);
    }

    private static string ReadText(BinaryReader reader) => Encoding.UTF8.GetString(ReadExactly(reader, reader.ReadByte()));

    private static byte[] ReadExactly(BinaryReader reader, int count)
    {
        // ReadBytes returns a shorter array at the end of the stream and does not throw, hence the
        // check of the length.
        byte[] bytes = reader.ReadBytes(count);
        return bytes.Length == count ? bytes : throw new EndOfStreamException();
    }

    private static byte[] HashBytes(string hash)
    {
        // Two hex digits make one byte. Digits past the fortieth are ignored; missing pairs and
        // pairs that are not hex leave a zero, so the field always has its full width.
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
        // Without the clamp the cast would wrap: stage 300 would be stored as 44 instead of 255.
        writer.Write((byte)Math.Clamp(LevelStage, 0, byte.MaxValue));
        writer.Write(HashBytes(ConfigHash));
        byte[] levelHash = new byte[LevelHashSize];
        BinaryPrimitives.WriteUInt128BigEndian(levelHash, LevelHash);
        writer.Write(levelHash);
        writer.Write(StartLevelUtc.ToBinary());
        WriteText(writer, GameEvent);
        WriteAutoBoosters(writer);
        // The count has two bytes, so records after the first 65535 are left out. The count must
        // equal the number of records that follow.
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
        // The dictionary is sorted, so the lowest keys are kept. If all keys from 0 to 255 were
        // used, key 255 would be dropped, as the count cannot hold 256.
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

    private void Read(BinaryReader reader)
    {
        Version = reader.ReadByte();
        HasDebugInfo = reader.ReadBoolean();
        RandomSeed = reader.ReadUInt32();
        LevelUId = ReadText(reader);
        LevelStage = reader.ReadByte();
        ConfigHash = Convert.ToHexStringLower(ReadExactly(reader, ConfigHashSize));
        LevelHash = BinaryPrimitives.ReadUInt128BigEndian(ReadExactly(reader, LevelHashSize));
        StartLevelUtc = DateTime.FromBinary(reader.ReadInt64());
        GameEvent = ReadText(reader);
        ReadAutoBoosters(reader);
        Records.Clear();
        int recordCount = reader.ReadUInt16();
        // The payload length of an unknown action is not known, so nothing after it could be read
        // in step and the whole read ends.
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

            // The indexer lets a repeated key replace the earlier group, where Add would throw.
            AutoBoosters[key] = boosters;
        }
    }
}
