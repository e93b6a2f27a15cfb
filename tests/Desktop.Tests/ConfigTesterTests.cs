/*
 * Runs the configuration tester inside a started game on tables of one or two rows, and checks the
 * errors it reports. The constructor starts a game and waits for the map, and Dispose ends it,
 * once per test case. Tests build their rows as FlatBuffers and hand them to Fail, which drives
 * the stage until the tester calls back and returns the errors.
 */
using Engine.Scene;
using FBConfig;
using Google.FlatBuffers;
using Tilewind.Config;
using Tilewind.DevTools.Boards;
using Tilewind.DevTools.Journeys;
using Tilewind.DevTools.Testers;
using Tilewind.Match3.Model.Levels;
using Tilewind.Ui.Localization;

namespace Tilewind.Desktop.Tests;

public sealed class ConfigTesterTests : IDisposable
{
    private readonly GameRun _game = new();

    public ConfigTesterTests() => _game.WaitForMap();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_missing_picture_fails_the_test_and_names_its_row()
    {
        // The buffer starts at one byte and grows as needed; Finish must come before the row can
        // be read from it.
        var builder = new FlatBufferBuilder(1);
        builder.Finish(OfferConfig.Pack(builder, new OfferConfigT { Uid = "offer", Thumbnail = "nowhere" }).Value);

        List<string> errors = Fail(ConfigTester.TestType.Asynchronous, OfferConfig.GetRootAsOfferConfig(builder.DataBuffer));

        Assert.Contains(
            errors, error => error.EndsWith("Asset nowhere is not found for config OfferConfig entry offer field Thumbnail"));
    }

    /// <summary>
    /// Two conditions are merely untrue or unknown at this point, and only the third calls a method
    /// that does not exist.
    /// </summary>
    [Theory]
    [InlineData("player:HasPurchased('any')", false)]
    [InlineData("episodes:GetCompletedScenesCount() > 1", false)]
    [InlineData("player:NoSuchThing()", true)]
    public void A_condition_fails_only_if_it_does_not_compile(string condition, bool isError)
    {
        var builder = new FlatBufferBuilder(1);
        builder.Finish(QuestConfig.Pack(builder, new QuestConfigT { Uid = "quest", EnableCondition = condition }).Value);

        List<string> errors = Fail(ConfigTester.TestType.Synchronous, QuestConfig.GetRootAsQuestConfig(builder.DataBuffer));

        // Fail demands a failed run even when the condition compiles, so the result is judged by
        // the condition's own message alone.
        Assert.Equal(isError, errors.Exists(error => error.Contains($"Condition:{condition}")));
    }

    /// <summary>
    /// The second level is compared with a sound paris12 at 12. A leading zero is a typo, the same
    /// sort order is a clash, and paris_zv101 has to lie half a step after the level before it, at
    /// 12.5 and not 12.4.
    /// </summary>
    [Theory]
    [InlineData("paris012", "12", 13, "Typo in level paris012, expected paris12")]
    [InlineData("paris13", "13", 12, "same sort order: 12. Update LevelConfig! Levels:paris12, paris13")]
    [InlineData("paris_zv101", "12", 12.4f, "expected to have sort order 12.5 based on previous level paris12")]
    public void A_misnamed_or_misplaced_level_is_reported(string uid, string name, float sortOrder, string finding)
    {
        List<string> errors = Fail(ConfigTester.TestType.Synchronous, Level("paris12", "12", 12), Level(uid, name, sortOrder));

        Assert.Contains(errors, error => error.Contains(finding));

        static ProgressionLevelConfig Level(string uid, string name, float sortOrder) => LevelConfigExtension.CreateLevelConfig(
            new ProgressionLevelConfigT { Uid = uid, Name = name, LocationUid = "paris", SortOrder = sortOrder });
    }

    /// <summary>Tests a configuration that has only these rows, and returns the errors of the run, which must fail.</summary>
    private List<string> Fail<TRow>(ConfigTester.TestType type, params TRow[] rows)
    {
        LocalizationManager? texts = LocalizationManager.Current;
        // The keys are the positions "0", "1" and so on, so rows with equal ids could not collide.
        Dictionary<string, TRow> table = rows.Index().ToDictionary(static row => $"{row.Index}", static row => row.Item);
        // Null means that the tester has not called back yet, which is what the wait below looks
        // for.
        bool? success = null;
        new SceneObject("ConfigTester").Add<ConfigTesterBehaviour>()
            .SetupAndStart(StandIn.For<IConfig>(table), result => success = result, progressCallback: null, type);
        _game.Stage.StepUntil(() => success is not null);

        Assert.False(success);
        // The tester must leave the game's current texts in place when it is done.
        Assert.Same(texts, LocalizationManager.Current);
        // Copied before the stage forgets its errors, so the returned list is independent of that.
        List<string> errors = [.. _game.Stage.Errors];
        _game.Stage.ForgetErrors();
        return errors;
    }
}
