/*
 * Checks that a replay of a level can be recorded, turned into packed text and read back equal,
 * and that damaged text is refused. Start has to come first, as it gives the replay its level,
 * config, player and game; moves and boosters are recorded after it. A PlayStage supplies the
 * running game and collects the logged errors. While a level runs, its replay is also kept in the
 * preferences.
 */
using Engine.Storage;
using Tilewind.Config;
using Tilewind.Core.Randoms;
using Tilewind.DevTools.Boards;
using Tilewind.Levels.Replays;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Simulation.Inputs;
using Tilewind.Player;

namespace Tilewind.Tests.Levels.Replays;

public sealed class ReplayLevelSystemTests : IDisposable
{
    private const string FunnelKey = "Funnels/Match3Level";

    /// <summary>
    /// The last value is stored as four bytes of 255, a pattern that the test of damaged replays
    /// looks for.
    /// </summary>
    private static readonly NetRandomGenerationValues s_random = new(1, 2, 3, uint.MaxValue);

    private readonly PlayStage _play = new();
    private readonly ReplayLevelSystem _replay = new();

    public void Dispose() => _play.Dispose();

    [Fact]
    public void A_replay_reads_back_equal()
    {
        Start("regatta_ü");
        Assert.Contains("Level: level12.3\nConfig hash: 0a1b2c3d", _replay.ToString());
        Assert.Contains("Level hash: 0123456789abcdeffedcba9876543210\n", _replay.ToString());
        byte[] empty = LzfCompression.Decompress(_replay.ToBinaryData(), 1000);
        // Without records the form takes 70 bytes and its texts. The 10 is the size of "regatta_ü"
        // in UTF-8: eight plain characters and two bytes for the ü.
        Assert.Equal(70 + _replay.LevelUId.Length + 10 + _replay.AssistSystemUid.Length, empty.Length);

        RecordEverything();
        // The first booster has a place and a direction, and vertical turns it into a column
        // breaker. The bomb has no place and is read back at (15, 15).
        _replay.RegisterAppliedAutoBoosters([new("linecrush", new Coords(10, 9), SimplifiedDirections.Vertical), new("bomb")]);
        var read = new ReplayLevelSystem();
        read.SetFromBinaryData(_replay.GetReplayDataAsString());

        // The recording replay prints version 0 and the one that was read prints 5, so this
        // difference is taken out before the rest is compared.
        Assert.Equal(
            _replay.ToString().Replace("version: 0", "version: 5", StringComparison.Ordinal),
            read.ToString());
        Assert.Equal(_replay.StartLevelUtc, read.StartLevelUtc);
        Assert.Equal(_replay.Records.Select(Describe), read.Records.Select(Describe));
        // Boosters are filed under the latest record. Eight calls were recorded before them, so
        // they are found under index 7.
        Assert.Equal(
            [new(AutoBoosterType.ColumnBreaker, new Coords(10, 9)), new(AutoBoosterType.Bomb, new Coords(15, 15))],
            read.AutoBoosters[7]);
    }

    [Fact]
    public void Only_what_a_replay_knows_is_recorded()
    {
        Start("");
        // An item that the replay has no action for is left out and logged as an error.
        _replay.RegisterPlayerMove(s_random, new PlayerInputItemBallon(new Coords(1, 1)));
        Assert.Empty(_replay.Records);
        Assert.Contains("Unsupported player input type: Item", _play.Stage.Errors[^1]);
        int errorCount = _play.Stage.Errors.Count;

        // A reshuffle is left out as well, but without an error, so the count must stay the same.
        _replay.RegisterPlayerMove(s_random, new PlayerInputItemReshuffle());
        Assert.Empty(_replay.Records);
        Assert.Equal(errorCount, _play.Stage.Errors.Count);

        _replay.RegisterAppliedAutoBoosters([new("rocket", new Coords(1, 1)), new("bomb", new Coords(2, 2))]);
        _replay.RegisterPlayerMove(s_random, new PlayerInputSingleTap(new Coords(1, 1)));
        _replay.RegisterAppliedAutoBoosters(
            [new("propeller", new Coords(3, 3)), new("bomb", Coords.OutOfGrid), new("bomb", new Coords(4, 4))]);
        // Boosters given before the first record and those given after the tap end up together
        // under index 0. Of the five, one bomb and one propeller remain, and the three calls log
        // two errors.
        Assert.Equal([AutoBoosterType.Bomb, AutoBoosterType.Propeller], _replay.AutoBoosters[0].Select(booster => booster.Type));
        Assert.Equal(errorCount + 2, _play.Stage.Errors.Count);
    }

    [Fact]
    public void A_level_that_never_ends_leaves_its_replay_behind()
    {
        Start("");
        RecordEverything();
        // The stored text is up to date after the last recorded call, so a level that is broken
        // off leaves a complete replay. Only the end of the level removes the key.
        Assert.Equal(_replay.GetReplayDataAsString(), Preferences.GetString(FunnelKey));
        _replay.RegisterLevelEnded();
        Assert.False(Preferences.Has(FunnelKey));
    }

    [Fact]
    public void Texts_too_long_for_the_form_are_cut_and_the_rest_stays_readable()
    {
        Start(new string('ü', 200));
        var read = new ReplayLevelSystem();
        read.SetFromBinaryData(_replay.GetReplayDataAsString());
        // The 200 characters take 400 bytes in UTF-8. The cut leaves 127 of them, 254 bytes, since
        // one more would make 256, and no half character remains. The text after it must still be
        // read from the right place.
        Assert.Equal((new string('ü', 127), _replay.AssistSystemUid), (read.GameEvent, read.AssistSystemUid));
    }

    [Fact]
    public void Damaged_replays_are_refused()
    {
        Start("");
        RecordEverything();
        byte[] data = LzfCompression.Decompress(_replay.ToBinaryData(), 1000);
        byte[] unknownAction = [.. data];
        // The action of a record follows the four bytes of 255 from the random state, so the first
        // swap is found by both together, and the byte 4 further on is replaced by an action that
        // doesn't exist.
        unknownAction[data.AsSpan().IndexOf<byte>([255, 255, 255, 255, (byte)PlayerAction.Swap]) + 4] = 9;
        // The texts fail at different depths: as base64, as a packed stream, by their size and by
        // their content. The last entries cut the valid data at every length from 0 to one byte
        // short of the whole.
        string[] texts =
        [
            "",
            "no base64!",
            "////",
            Pack(unknownAction),
            Pack(new byte[3 * 1024 * 1024]),
            new string('A', 4 * 1024 * 1024),
            .. Enumerable.Range(0, data.Length).Select(length => Pack(data[..length])),
        ];

        foreach (string text in texts)
            Assert.Throws<InvalidDataException>(() => new ReplayLevelSystem().SetFromBinaryData(text));
    }

    private static string Pack(byte[] data) => Convert.ToBase64String(LzfCompression.Compress(data));

    /// <summary>
    /// Turns a record into text, so that two lists of records are compared by what they hold,
    /// including each position.
    /// </summary>
    private static string Describe(ReplayLevelSystem.Record record) =>
        $"{record.PlayerAction} {string.Join(' ', record.Positions)} {record.RandomState} "
        + $"{record.AddedMoves} {record.SuperDiscoBall} {record.TimeStamp}";

    private void Start(string gameEvent) => _replay.RegisterStartLevel(
        StandIn.For<ILevel>("level12", 2, Guid.Parse("0123456789abcdeffedcba9876543210")),
        StandIn.For<IConfig>("0a1b2c3d4e5f60718293a4b5c6d7e8f901234567"),
        gameEvent,
        StandIn.For<IPlayerManager>(0.25f),
        _play.Game);

    private void RecordEverything()
    {
        IPlayerInput[] inputs =
        [
            new PlayerInputSwap(new CoordsPair(new Coords(3, 4), new Coords(3, 5))),
            new PlayerInputDoubleTap(new Coords(10, 0)),
            new PlayerInputItemShovel(new Coords(0, 10)),
            new PlayerInputItemVerticalBooster(new Coords(1, 2)),
            new PlayerInputItemHorizontalBooster(new Coords(2, 1)),
        ];
        foreach (IPlayerInput input in inputs)
        {
            // The stage moves on before each input, so the moves are recorded at different moments
            // of the game.
            _play.Stage.Step();
            _replay.RegisterPlayerMove(s_random, input);
        }

        _replay.RegisterSuperBoostActivated(s_random, new Coords(5, 5));
        _replay.RegisterMovesAdded(s_random, 5);
        _replay.RegisterSuperDiscoBallValueUpdate(s_random, 1.5f);
    }
}
