/*
 * Checks how JSON text from the backend or the marketing service changes rows of loaded tables.
 * Each test starts a ConfigStage, hands the text over and then calls ChangeScreen, because
 * overrides wait for that before they show. The values to be changed, such as level 7, screens "A
 * B" and 20 lives, come from the stage's grouped file.
 */
using Engine.Storage;
using FBConfig;
using Tilewind.Backend.BrainCloud;
using Tilewind.Services.Analytics;

namespace Tilewind.Tests.Config;

public sealed class ConfigOverrideTests
{
    /// <summary>
    /// A row may be an object or a text that itself holds JSON, and a field may start with a small
    /// letter. A list is replaced as a whole, so "A B" becomes "C". Unknown fields, and a text that
    /// is no JSON, pass without an error.
    /// </summary>
    [Theory]
    [InlineData("""{ "default": { "MaxProgressionLevel": 9 } }""", 9, "A B")]
    [InlineData("""{ "default": "{ \"maxProgressionLevel\": 9 }" }""", 9, "A B")]
    [InlineData("""{ "default": { "EnableCachingForScreens": ["C"], "Unknown": 1 } }""", 7, "C")]
    [InlineData("some other setting", 7, "A B")]
    public void The_backend_changes_fields_of_a_row(string text, int maxLevel, string screens)
    {
        using ConfigStage game = new();
        game.Start();
        Override(game, "FBSystemConfig", text);
        // Right after the update the old 7 must still be read; the new value may appear with the
        // next change of the screen.
        Assert.Equal(7, game.Config.TryGetDefaultFromDictionary<SystemConfig>().MaxProgressionLevel);
        game.ChangeScreen();

        SystemConfig row = game.Config.TryGetDefaultFromDictionary<SystemConfig>();
        Assert.Equal((maxLevel, screens), (row.MaxProgressionLevel, string.Join(' ', row.UnPack().EnableCachingForScreens!)));
        Assert.Empty(game.Stage.Errors);
    }

    /// <summary>
    /// The first two cases change an existing row and add one in the same text; the last two add a
    /// row to a table for which nothing was packaged.
    /// </summary>
    [Theory]
    [InlineData("FBTextConfig-EN", """{ "HELLO": { "Text": "Ahoy" }, "NEW": { "Text": "New" } }""")]
    [InlineData("FBProgressionLevelConfig", """{ "level1": { "GoodTurns": 99 }, "NEW": { "GoodTurns": 1 } }""")]
    [InlineData("GameEventConfig", """{ "NEW": { "DurationInDays": 3 } }""")]
    [InlineData("FBCollectionSetConfig", """{ "NEW": { "Name": "x" } }""")]
    public void Rows_of_every_kind_of_table_can_be_added(string name, string text)
    {
        using ConfigStage game = new();
        game.Start();
        Override(game, name, text);
        game.ChangeScreen();

        Assert.Single(game.Announced);
        // One check serves the four cases. The tables are asked in turn until one has the row, so
        // those before it must exist, if only empty, or the call on null would throw.
        Assert.True(
            game.Config.Get<TextConfig>("FBTextConfig-EN")!.ContainsKey("NEW")
            || game.Config.Get<ProgressionLevelConfig>()!.ContainsKey("NEW")
            || game.Config.Get<GameEventConfig>()!.ContainsKey("NEW")
            || game.Config.Get<CollectionSetConfigT>()!.ContainsKey("NEW"));
        Assert.Empty(game.Stage.Errors);
    }

    /// <summary>
    /// The first case puts a good field before the bad one, the second has null for a row, and the
    /// third lacks its last brace.
    /// </summary>
    [Theory]
    [InlineData("""{ "default": { "LevelsPerConfig": 5, "MaxProgressionLevel": "many" } }""")]
    [InlineData("""{ "default": null }""")]
    [InlineData("""{ "default": { "LevelsPerConfig": 5 }""")]
    public void A_wrong_value_is_named_and_changes_nothing(string text)
    {
        using ConfigStage game = new();
        game.Start();
        Override(game, "FBSystemConfig", text);
        game.ChangeScreen();

        // The packaged row leaves this field at 0. A 5 here would mean that the good field was
        // applied before the bad one failed.
        Assert.Equal(0, game.Config.TryGetDefaultFromDictionary<SystemConfig>().LevelsPerConfig);
        Assert.Contains("Error while overriding config 'FBSystemConfig'", Assert.Single(game.Stage.Errors));
        Assert.Empty(game.Announced);
    }

    [Fact]
    public void The_backend_wins_over_the_marketing_service()
    {
        using ConfigStage game = new();
        game.Start();
        LeanplumVariablesChangedEvent message = game.Dispatcher.GetMessage<LeanplumVariablesChangedEvent>();
        message.Set(new Dictionary<string, object?>
        {
            ["FBSystemConfig"] = """{ "default": { "MaxProgressionLevel": 11, "LevelsPerConfig": 12 } }""",
        });
        game.Dispatcher.TriggerEvent(message);
        Override(game, "FBSystemConfig", """{ "default": { "MaxProgressionLevel": 21 } }""");
        game.ChangeScreen();

        SystemConfig row = game.Config.TryGetDefaultFromDictionary<SystemConfig>();
        // Both sources set MaxProgressionLevel, and the backend's 21 wins. LevelsPerConfig comes
        // from the marketing service alone and keeps its 12, so the two are merged field by field
        // and not row by row.
        Assert.Equal((21, 12), (row.MaxProgressionLevel, row.LevelsPerConfig));
    }

    [Fact]
    public void Overrides_outlive_a_delivery_and_a_restart()
    {
        using ConfigStage game = new();
        game.Start();
        Override(game, "FBLivesConfig", """{ "default": { "MaxLives": 99 } }""");
        game.ChangeScreen();
        Assert.Equal(99, game.MaxLives);

        // The delivered table says 30, so the override has to be applied again on top of it to
        // give 99.
        game.Deliver((ConfigStage.Grouped, ConfigStage.GroupedFile(("default", 30))));
        game.ChangeScreen();
        Assert.Equal(99, game.MaxLives);

        // The override is not handed over again, so after this start the 99 can come just from
        // what was stored. The packaged row says 20 and the delivered one 30.
        game.Start();
        game.ChangeScreen();
        Assert.Equal(99, game.MaxLives);
        // The stored value of each table is a text holding JSON, not a nested object, hence the
        // quote before the inner brace.
        Assert.StartsWith("""{"FBLivesConfig":"{""", Preferences.GetString("BC/Config_Overrides"));
    }

    /// <summary>
    /// The table is found by the Name of the entry, so the key "any" plays no part.
    /// </summary>
    private static void Override(ConfigStage game, string name, string text) => game.Config.UpdateBrainCloudConfigOverrides(
        new Dictionary<string, BCGlobalPropertiesDataEntry> { ["any"] = new() { Name = name, Value = text } });
}
