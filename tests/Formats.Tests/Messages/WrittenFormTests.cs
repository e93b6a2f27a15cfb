/*
 * Encodes messages and compares them with hexadecimal text, one byte per pair. Each table covers
 * one kind of member, and Message_is_written_as runs them all. A request with a nested command is
 * spelled out in a test of its own, and the last tests hold objects that can't be written and must
 * fail with InvalidOperationException.
 */
using Tilewind.Formats.Messages.Level;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Formats.Messages.Save;
using Tilewind.Formats.Messages.Save.City;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Tests.Messages;

/// <summary>The exact bytes of messages. Stored saves, level files and the server depend on them.</summary>
public class WrittenFormTests
{
    /// <summary>
    /// A number equal to zero is left out, minus zero included, but a text or message that is
    /// present and empty is written with length 0. A negative number is widened to 64 bits, so -1
    /// takes ten bytes: nine carry seven bits each and the last carries one. 1000 is E8 07, as 104
    /// + 7 * 128. A new PBFurryPalsPersistentData still writes a -1, because a reader would
    /// otherwise take the missing field for something else than zero says.
    /// </summary>
    public static TheoryData<string, object> SingleValues => new()
    {
        { "", new PBPlayer() },
        { "98 03 01", new PBPlayer { HeartWellApplied = true } },
        { "38 FF FF FF FF FF FF FF FF FF 01", new PBPlayer { SaveNumber = -1 } },
        { "", new PBPlayer { TotalIAPUSD = -0.0, Level = -0f } },
        { "19 00 00 00 00 00 00 F8 FF", new PBPlayer { TotalIAPUSD = double.NaN } },
        { "C2 03 00", new PBPlayer { CurrentVersion = "" } },
        { "0A 00", new PBPlayer { Wallet = new PBWallet() } },
        { "08 41", new PBDailyEventLevelProgress { Char = 'A' } },
        { "15 00 00 00 3F", new PBBuildingStatusInfo { Duration = 0.5f } },
        { "10 E8 07", new PBWalletCurrency { Earned = 1000 } },
        { "10 05", new ResourceCurrency { Bought = 5 } },
        { "10 FF FF FF FF FF FF FF FF FF 01", new PBFurryPalsPersistentData() },
    };

    /// <summary>
    /// Numbers are written one by one with a tag each, although the reader also takes them packed.
    /// Zeros inside a list are kept, since dropping them would change its length: [0, 5] gives B0
    /// 07 00 B0 07 05. An empty list leaves no bytes. LevelProgress passes over a null, so its
    /// three elements become two.
    /// </summary>
    public static TheoryData<string, object> Lists => new()
    {
        { "", new PBPlayer { IAPHistory = [], UsedDailyTriviaUids = [], Locations = [] } },
        { "B0 07 00 B0 07 05", new PBPlayer { DailyLoginClaimedDays = [0, 5] } },
        { "99 05 00 00 00 00 00 00 00 00", new PBPlayer { LastRewardedMessageTimestamps = [0] } },
        { "38 00 38 03", new PBTeamCoopEventState { MilestoneStates = [MilestoneState.ToBeReached, MilestoneState.Collected] } },
        { "F2 05 07 B2 06 04 78 00 78 00", new PBPlayer { LevelStates = [new LevelState { NumTimesPlayed = [0, 0] }] } },
        {
            "22 00 22 02 10 01",
            new PBDailyEventRecord { LevelProgress = [new(), null!, new PBDailyEventLevelProgress { LevelHashCode = 1 }] }
        },
    };

    /// <summary>Protobuf's own form: what is empty is left out.</summary>
    public static TheoryData<string, object> Maps => new()
    {
        { "92 03 03 0A 01 61", new PBPlayer { UsedDailyTriviaUids = new() { ["a"] = 0 } } },
        { "92 03 00", new PBPlayer { UsedDailyTriviaUids = new() { [""] = 0 } } },
        { "A2 04 00", new PBPlayer { ActiveAbTestGroups = new() { [""] = "" } } },
        { "0A 02 10 05", new GoalResultState { GoalCountsMap = new() { [0] = 5 } } },
        { "BA 05 03 0A 01 61", new PBPlayer { LastInteractionTimestamps = new() { ["a"] = 0 } } },
        { "DA 02 05 0A 01 65 12 00", new PBPlayer { GameEventStates = new() { ["e"] = new PBGameEventState() } } },
        { "DA 02 03 0A 01 65", new PBPlayer { GameEventStates = new() { ["e"] = null } } },
        { "1A 08 0A 01 62 12 03 A2 06 00", new PBLocation { Decorations = new() { ["b"] = new PBBuilding() } } },
    };

    /// <summary>The form of [Pairs]: numbers and empty texts are always there.</summary>
    public static TheoryData<string, object> Pairs => new()
    {
        { "5A 05 0A 01 61 10 00", new PBPlayer { LevelStageUnlocked = new() { ["a"] = 0 } } },
        { "5A 04 0A 00 10 00", new PBPlayer { LevelStageUnlocked = new() { [""] = 0 } } },
        { "0A 0B 08 00 11 00 00 00 00 00 00 00 00", new PBGacha { FreeRollAvailableTimestamp = new() { [0] = 0 } } },
        { "A2 06 07 2A 05 0A 01 61 12 00", new PBBuilding { Data = new() { ["a"] = "" } } },
        { "4A 03 0A 01 61", new PBPlayer { Locations = new() { ["a"] = null } } },
        {
            "8A 06 09 0A 01 73 12 02 20 01 12 00",
            new PBPlayer { CollectionCards = new() { ["s"] = [new PBCollectionCard { Amount = 1 }, new PBCollectionCard()] } }
        },
        { "8A 06 03 0A 01 73", new PBPlayer { CollectionCards = new() { ["s"] = [] } } },
        { "8A 06 03 0A 01 73", new PBPlayer { CollectionCards = new() { ["s"] = null } } },
        { "72 07 0A 01 61 12 00 12 00", new ChallengeTriviaState { RemovedFavoritesToSync = new() { ["a"] = ["", ""] } } },
        { "9A 13 09 08 00 12 05 0A 01 78 10 00", new PBRoyaleEventState { SpentByStep = new() { [0] = new() { ["x"] = 0 } } } },
        { "9A 13 02 08 02", new PBRoyaleEventState { SpentByStep = new() { [2] = [] } } },
    };

    /// <summary>
    /// The members of a sub-type are wrapped in a field of the base and come before the base's own:
    /// B2 06 02 20 01 is Stage, then 0A 01 61 is SourceUid. A sub-type with nothing set still
    /// writes B2 06 00, as only this field tells the reader which class to make.
    /// WeeklyLeaderboardState is written without its base, so its SourceUid is lost.
    /// </summary>
    public static TheoryData<string, object> SubTypes => new()
    {
        { "0A 01 61", new StateBase { SourceUid = "a" } },
        { "B2 06 02 20 01 0A 01 61", new LevelState { Stage = 1, SourceUid = "a" } },
        { "F2 05 06 B2 06 00 0A 01 61", new PBPlayer { LevelStates = [new LevelState { SourceUid = "a" }] } },
        { "10 05", new WeeklyLeaderboardState { CurrentScore = 5, SourceUid = "not stored" } },
        { "A2 06 00 0A 01 61", new SocialUserInfo { Uid = "a" } },
    };

    /// <summary>
    /// These are the levels that LevelMessageTests writes through Proto; here they go through
    /// LevelSerializer, and both ways must give the same bytes. In the last row the grid has 0C =
    /// 12 bytes: a cell of 2 + 6 with its tile in field 3, and a cell of 2 + 2 with X = 1.
    /// </summary>
    public static TheoryData<string, object> Levels => new()
    {
        { "10 FF FF FF FF FF FF FF FF FF 01", new PBLevel { LitterSkin = -1 } },
        { "18 00 18 05", new PBLevel { TileSkinMap = [0, 5] } },
        { "0A 02 0A 00", new PBLevel { Grid = new PBGrid { Cells = [new PBCell()] } } },
        {
            "0A 0C 0A 06 1A 04 08 01 10 02 0A 02 08 01 20 7F",
            new PBLevel
            {
                Grid = new PBGrid { Cells = [new PBCell { Tile = new PBTile { Asset = 1, Kind = 2 } }, new PBCell { X = 1 }] },
                UsedKindsTypes = 127,
            }
        },
    };

    [Theory]
    [MemberData(nameof(SingleValues))]
    [MemberData(nameof(Lists))]
    [MemberData(nameof(Maps))]
    [MemberData(nameof(Pairs))]
    [MemberData(nameof(SubTypes))]
    [MemberData(nameof(Levels))]
    public void Message_is_written_as(string bytes, object message)
    {
        // RpcSerializer also writes the types of a save, such as PBPlayer, so it serves the other
        // tables.
        TypeModel model = message is PBLevel ? new LevelSerializer() : new RpcSerializer();

        Assert.Equal(bytes, Hex.Of(model.Encode(message)));
    }

    [Fact]
    public void Request_with_one_command_is_written_as()
    {
        var noAnswerYet = new Response { Status = ResultType.RpcException, Message = "" };
        var batch = new CommandBatch
        {
            Id = int.MinValue + 1,
            TimeCreated = 6,
            ResponseStatus = noAnswerYet,
            Commands = new()
            {
                ["ResumeCommand"] = new Resume { Id = int.MinValue, TimeCreated = 5, ResponseStatus = noAnswerYet },
            },
            Payload = new Payload(),
        };

        // C2 06 00 is the empty sub-type Resume in field 104. The base members follow: Id in ten
        // bytes, TimeCreated, and the status with its empty Message kept as 12 00. Together they
        // are 3 + 11 + 2 + 6 = 22 bytes, the 16 at the end of the prefix in Commands.
        const string Resume = "C2 06 00 08 80 80 80 80 F8 FF FF FF FF 01 10 05 1A 04 08 01 12 00";
        // The entry has 27 = 39 bytes: 2 + 13 for the key "ResumeCommand" and 2 + 22 for the
        // command. A change to the command must be carried into both lengths and into the 2B
        // below.
        const string Commands = "0A 27 0A 0D 52 65 73 75 6D 65 43 6F 6D 6D 61 6E 64 12 16 " + Resume;
        // 2B is 43: the 41 bytes of Commands and the empty Payload, 12 00. Id, TimeCreated and the
        // status belong to the base and so stand after the sub-type.
        Assert.Equal(
            "A2 06 2B " + Commands + " 12 00 08 81 80 80 80 F8 FF FF FF FF 01 10 06 1A 04 08 01 12 00",
            Hex.Of(new RpcSerializer().Encode(batch)));
    }

    /// <summary>
    /// VisitedModals and IAPHistory refuse a null, unlike LevelProgress in Lists, which passes over
    /// it. The other two rows hold a class that its base doesn't know and a list type that the
    /// model doesn't have.
    /// </summary>
    public static TheoryData<object> Unwritable =>
    [
        new PBPlayer { VisitedModals = ["a", null!] },
        new PBPlayer { IAPHistory = [null!] },
        new PBWorldCity { Placeables = [new UnknownPlaceable()] },
        new List<Uri>(),
    ];

    [Theory]
    [MemberData(nameof(Unwritable))]
    public void Mistake_of_the_caller_fails_the_write(object message) =>
        Assert.Throws<InvalidOperationException>(() => new RpcSerializer().Encode(message));

    [Fact]
    public void Message_in_itself_fails_the_write()
    {
        var batch = new CommandBatch { Commands = [] };
        // The batch now contains itself, so a writer that only followed the references would never
        // finish. It has to stop with an exception, because a stack overflow would end the test
        // process.
        batch.Commands["again"] = batch;

        Assert.Throws<InvalidOperationException>(() => Proto.Serialize(batch));
    }

    /// <summary>
    /// No SubType attribute can name this private class, so the writer has no field for it.
    /// </summary>
    private sealed class UnknownPlaceable : PBPlaceable;
}
