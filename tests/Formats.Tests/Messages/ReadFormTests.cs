/*
 * Feeds hand-written bytes to the reader and checks which forms it takes, what it makes of them
 * and which it refuses with InvalidMessageException. Two tables hold the cases under a description
 * of the rule; the theories get that description and look up the bytes and the reading function,
 * which Read builds. Input that is nested or repeated too often for a row is built in separate
 * tests, with Wrap for the nesting.
 */
using Tilewind.Formats.Messages.Level;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Formats.Messages.Save;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Formats.Wire;
using Tilewind.Formats.Wire.Codecs;
using Tilewind.Formats.Wire.Members;

namespace Tilewind.Formats.Tests.Messages;

public class ReadFormTests
{
    /// <summary>
    /// A tag is the field number times 8 plus the wire type, written as a varint. C2 03 is 66 + 3 *
    /// 128 = 450, so field 56 with wire type 2, and the 00 after it is the length of an empty text.
    /// B0 07 and B2 07 are both field 118, once for a single number and once for a packed run, and
    /// the reader must take either. A missing key or text in an entry becomes "", but a missing
    /// message or list becomes null.
    /// </summary>
    private static readonly Dictionary<string, (string Bytes, Func<byte[], object?> Read, object? Expected)> s_accepted = new()
    {
        ["an empty text stays a text"] = ("C2 03 00", Read<PBPlayer>(player => player.CurrentVersion), ""),
        ["lists are read packed"] = ("B2 07 02 00 05", Read<PBPlayer>(player => player.DailyLoginClaimedDays), new[] { 0, 5 }),
        ["packed enumerations"] = (
            "3A 02 00 03",
            Read<PBTeamCoopEventState>(state => state.MilestoneStates),
            new[] { MilestoneState.ToBeReached, MilestoneState.Collected }),
        ["packed fractions"] = (
            "9A 05 08 00 00 00 00 00 00 F0 3F",
            Read<PBPlayer>(player => player.LastRewardedMessageTimestamps),
            new[] { 1.0 }),
        ["a list goes on after another field"] = (
            "B0 07 01 38 07 B0 07 02",
            Read<PBPlayer>(player => player.DailyLoginClaimedDays),
            new[] { 1, 2 }),
        ["so does an array"] = ("22 00 28 01 22 00", Read<PBDailyEventRecord>(record => record.LevelProgress!.Length), 2),
        ["and bytes"] = ("22 02 01 02 22 01 03", Read<ConfigVersionInfo>(file => file.Data), new byte[] { 1, 2, 3 }),
        ["a repeated message merges"] = (
            "D2 02 02 08 05 D2 02 02 18 07",
            Read<PBPlayer>(player => (player.Stats!.SessionsNumber, player.Stats.AdsWatched)),
            (5, 7)),
        ["unknown fields are skipped and dropped"] = (
            "F2 02 01 41 A8 03 05 38 07",
            Read<PBPlayer>(player => Hex.Of(Proto.Serialize(player))),
            "38 07"),
        ["a newer enumeration value is kept"] = ("08 07", Read<Response>(response => (int)response.Status), 7),
        ["a level's unknown fields too"] = ("0A 07 0A 05 A0 01 07 08 01", Read<PBLevel>(level => level.Grid!.Cells![0].X), 1),
        ["an entry without parts"] = ("A2 04 00", Read<PBPlayer>(player => player.ActiveAbTestGroups![""]), ""),
        ["the last entry of a map counts"] = (
            "92 03 05 0A 01 61 10 01 92 03 05 0A 01 61 10 02",
            Read<PBPlayer>(player => player.UsedDailyTriviaUids!["a"]),
            2),
        ["an entry without its message"] = ("DA 02 03 0A 01 65", Read<PBPlayer>(player => player.GameEventStates!["e"]), null),
        ["an entry without its list"] = ("8A 06 03 0A 01 73", Read<PBPlayer>(player => player.CollectionCards!["s"]), null),
        ["a map in a map"] = (
            "9A 13 09 08 00 12 05 0A 01 78 10 07",
            Read<PBRoyaleEventState>(state => state.SpentByStep![0]!["x"]),
            7L),
        ["base fields can come before the sub-type"] = (
            "0A 01 61 B2 06 02 20 01",
            Read<StateBase>(state => (state.SourceUid, (state as LevelState)?.Stage)),
            ("a", (int?)1)),
        ["an empty answer is no batch"] = ("", Read<CommandBase>(command => command.GetType()), typeof(CommandBase)),
        ["a map made by the constructor stays"] = ("", Read<GameEventPersistentState>(state => state.ValuesTable.Count), 0),
        ["damaged text costs only itself"] = ("C2 03 02 61 FF 38 07", Read<PBPlayer>(player => player.SaveNumber), 7),
        ["keys that damage made equal cost an entry"] = (
            "5A 05 0A 01 FE 10 01 5A 05 0A 01 FF 10 02 38 07",
            Read<PBPlayer>(player => player.SaveNumber),
            7),
    };

    /// <summary>
    /// The form of a map decides what a repeated key does: field 11 (5A) refuses it, while field 50
    /// (92 03) in s_accepted keeps the last value. The character 80 80 04 is 65,536, one more than
    /// a char can hold. In the text that runs past its message, the five letters are in the file
    /// but outside the three bytes of the message, so the limit that counts is that of the
    /// innermost message. C3 0C opens a group in field 200, and none of the 3000 is closed.
    /// </summary>
    private static readonly Dictionary<string, (string Bytes, Func<byte[], object?> Read)> s_refused = new()
    {
        ["a repeated key"] = ("5A 05 0A 01 61 10 01 5A 05 0A 01 61 10 02", Read<PBPlayer>()),
        ["a missing key"] = ("5A 02 10 01", Read<PBPlayer>()),
        ["a repeated key in a map in a map"] = (
            "9A 13 10 08 00 12 05 0A 01 78 10 07 12 05 0A 01 78 10 08",
            Read<PBRoyaleEventState>()),
        ["no sub-type where one is needed"] = ("F2 05 03 0A 01 61", Read<PBPlayer>()),
        ["another sub-type than needed"] = ("F2 05 03 A2 06 00", Read<PBPlayer>()),
        ["a plain user on a leaderboard"] = ("EA 06 06 A2 06 03 0A 01 61", Read<GetLeaderboards>()),
        ["two sub-types"] = ("A2 06 00 B2 06 00", Read<StateBase>()),
        ["a sub-type that is a number"] = ("A0 06 01", Read<StateBase>()),
        ["a character above 16 bits"] = ("08 80 80 04", Read<PBDailyEventLevelProgress>()),
        ["a number where a text belongs"] = ("C0 03 01", Read<PBPlayer>()),
        ["a text that runs past its message"] = ("92 02 03 A2 01 05 61 61 61 61 61", Read<PBPlayer>()),
        ["a nested message that runs past the end"] = ("0A 05 0A 00", Read<PBPlayer>()),
        ["a text longer than the file"] = ("C2 03 FF FF FF FF 07", Read<PBPlayer>()),
        ["groups within groups without end"] = (string.Concat(Enumerable.Repeat("C3 0C ", 3000)), Read<CommandBase>()),
    };

    /// <summary>
    /// Only the description is theory data, because xUnit lists a row as a test of its own only if
    /// its data can be serialized, and delegates can't be.
    /// </summary>
    public static TheoryData<string> Accepted => new(s_accepted.Keys);

    public static TheoryData<string> Refused => new(s_refused.Keys);

    [Theory]
    [MemberData(nameof(Accepted))]
    public void Reader_accepts(string rule)
    {
        (string bytes, Func<byte[], object?> read, object? expected) = s_accepted[rule];

        // Equal compares sequences element by element, so an expected array also matches a list.
        Assert.Equal(expected, read(Hex.Parse(bytes)));
    }

    [Theory]
    [MemberData(nameof(Refused))]
    public void Reader_refuses(string damage)
    {
        (string bytes, Func<byte[], object?> read) = s_refused[damage];

        // Throws takes this exact exception type, so a format or index error that escapes from the
        // reader fails the test.
        Assert.Throws<InvalidMessageException>(() => read(Hex.Parse(bytes)));
    }

    [Fact]
    public void Messages_within_messages_without_end_are_refused()
    {
        byte[] batch = [];

        // Each turn puts the batch so far into field 2 of a map entry with the key "a", the entry
        // into field 1 of a new batch, and that into field 100, the sub-type field of CommandBase.
        // The reader must give up by itself: a stack overflow can't be caught in .NET and would
        // end the whole test run.
        for (int depth = 0; depth < 1000; depth++)
            batch = Wrap(100, Wrap(1, [.. Wrap(1, [(byte)'a']), .. Wrap(2, batch)]));

        Assert.Throws<InvalidMessageException>(() => Proto.Deserialize<CommandBase>(batch));
    }

    [Fact]
    public void Array_in_pieces_without_end_is_refused()
    {
        // 78 00 is one element of the array in field 15, and 80 01 00 is field 16, which
        // interrupts it. Two such pieces are accepted in s_accepted, but if each piece led to a
        // new, longer array, 200,000 of them would copy about 20 billion elements from only a
        // million bytes.
        byte[] pieces = Hex.Parse(string.Concat(Enumerable.Repeat("78 00 80 01 00 ", 200_000)));

        // Field 102 is where StateBase keeps the sub-type LevelState, which owns the array.
        Assert.Throws<InvalidMessageException>(() => Proto.Deserialize<StateBase>(Wrap(102, pieces)));
    }

    /// <summary>
    /// The list that the object already has is kept and the 2 is added after its 1; a reader that
    /// replaced the list would give [2].
    /// </summary>
    [Fact]
    public void Reading_into_an_object_adds_to_it()
    {
        var player = new PBPlayer { DailyLoginClaimedDays = [1] };

        Proto.Deserialize(Hex.Parse("B0 07 02"), player);

        Assert.Equal([1, 2], player.DailyLoginClaimedDays);
    }

    /// <summary>
    /// Texts, messages and map entries share one wire form, a length and then the content, so
    /// BytesCodec can write the field for each of them.
    /// </summary>
    private static byte[] Wrap(int field, byte[] content)
    {
        var writer = new ProtoWriter();
        Always<byte[], BytesCodec>.Write(writer, field, content);
        return writer.ToArray();
    }

    /// <summary>
    /// Hides the message type behind a function of the bytes, so that rows of different types fit
    /// into one table. Nothing is read until the test calls the function. Without select it returns
    /// null, which is enough where only the exception counts.
    /// </summary>
    private static Func<byte[], object?> Read<T>(Func<T, object?>? select = null)
        where T : class, IMessage<T> =>
        bytes =>
        {
            T message = Proto.Deserialize<T>(bytes);
            return select?.Invoke(message);
        };
}
