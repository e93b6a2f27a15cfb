/*
 * Checks the record of the last level played, which is kept as text in the player's record, and
 * the switch for tutorials, which is kept in the preferences. PlayerProfileLocal is static, so the
 * constructor hands it a new player before each test. The Text property lets a test plant stored
 * text directly and see whether reading it has changed it.
 */
using Engine.Storage;
using Engine.Testing;
using Tilewind.Levels;
using Tilewind.Player;

namespace Tilewind.Tests.Player;

public sealed class PlayerProfileLocalTests : IDisposable
{
    private readonly TestStage _stage = new();
    private readonly FakePlayer _player = new();

    public PlayerProfileLocalTests() => PlayerProfileLocal.SetupPlayerManager(_player);

    private string? Text
    {
        get => _player.PlayerDO.LastLevelPlayedData;
        set => _player.PlayerDO.LastLevelPlayedData = value;
    }

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void The_last_level_is_read_back_in_any_run()
    {
        new LastLevelPlayedData { LevelUid = "level12", LevelNum = 12, LevelOutcome = LevelOutcome.Win }.Save();
        // Handing over the player again begins a new run, in which the record is asked for anew.
        PlayerProfileLocal.SetupPlayerManager(_player);
        Task<LastLevelPlayedData> reading = PlayerProfileLocal.GetLastLevelPlayedDataAsync();
        // The read may need frames to complete, so the stage is stepped until it has.
        Assert.True(_stage.StepUntil(() => reading.IsCompletedSuccessfully));
        LastLevelPlayedData data = PlayerProfileLocal.GetLastLevelPlayedData();
        // Both ways of reading must share one instance, or a change made through one would be
        // missed by the other.
        Assert.Same(data, reading.GetAwaiter().GetResult());
        Assert.Equal(("level12", 12, true), (data.LevelUid, data.LevelNum, data.Win));
        Assert.True(data.WasDataUsed());
    }

    [Theory]
    [InlineData(null, false)]
    [InlineData("no base64!", false)]
    [InlineData("", true)]
    [InlineData("AAEAAAD/////", true)]
    [InlineData("3f////8=", true)]
    public void What_cannot_be_read_gives_an_empty_record(string? text, bool isReplaced)
    {
        Text = text;
        Assert.Equal("", PlayerProfileLocal.GetLastLevelPlayedData().Location);
        // Null and text that is not base64 are left as they are. The other three texts are
        // overwritten, though the caller gets an empty record in each case.
        Assert.Equal(isReplaced, Text != text);
    }

    [Fact]
    public void Records_of_other_versions_are_read_as_far_as_they_go()
    {
        // An array of three, and one of seventeen that ends in two unknown numbers.
        Text = Convert.ToBase64String([0x93, 0xa1, (byte)'a', 0xc0, 7]);
        // Entries that the short array lacks must not spoil the ones it has.
        Assert.Equal(("a", 7), (PlayerProfileLocal.GetLastLevelPlayedData().AnimationsBaseLevelUid, Stage()));
        Text = Convert.ToBase64String(
            [0xdc, 0, 17, 0xc0, 0xc0, 8, 0xc2, 1, 0xc0, 0xc0, 0xca, 0, 0, 0, 0, 0xc0, 0xc2, 0xc2, 0xc2, 0xc2, 0xc2, 0xc3, 1, 2]);
        // The two numbers past the known entries are skipped, and the stage before them is still
        // read.
        Assert.Equal(8, Stage());
    }

    [Fact]
    public void Tutorials_are_on_until_switched_off()
    {
        Assert.True(PlayerProfileLocal.IsTutorialEnabled());
        PlayerProfileLocal.SetTutorialEnabled(false);
        // The fallback passed here is 1, so a 0 proves that the choice was stored.
        Assert.Equal((false, 0), (PlayerProfileLocal.IsTutorialEnabled(), Preferences.GetInt("TutorialEnabled", 1)));
    }

    private static int Stage() => PlayerProfileLocal.GetLastLevelPlayedData().LevelStage;
}
