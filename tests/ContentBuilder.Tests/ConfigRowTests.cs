/*
 * Checks how rows written as JSON become packed tables, and how mistakes in them are reported.
 * Most tests write a table into a sample folder and run the build, then read the packed file or
 * the text of the single mistake. The last test is different: it loads the game's own
 * configurations on a TestStage and hands them to the classes that read them. NewSample adds the
 * text files of all languages, with one known text, so that references to texts can be checked.
 */
using Engine.Loop;
using Engine.Testing;
using FBConfig;
using Tilewind.App.Languages;
using Tilewind.Config.Loading;
using Tilewind.Config.Resolvers;
using Tilewind.ContentBuilder.Building;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Simulation.Goals;

namespace Tilewind.ContentBuilder.Tests;

public class ConfigRowTests
{
    [Fact]
    public void Rows_are_packed_by_table()
    {
        using var sample = NewSample();
        // Row b is written before a, to show below that rows are packed in the order of their
        // keys.
        sample.Write("config/HintSystemConfig.json", """{ "b": { "powerUpHintTimesFb": { "shovel": 4 } }, "a": {} }""");
        sample.Write("config/Match3AwardsConfig.json", """{ "good": { "matchesComboCount": 2 } }""");
        sample.Build();

        // Finds the file by its table name, as the rest of the name varies with the content.
        byte[] Read(string name) =>
            File.ReadAllBytes(Directory.GetFiles(Path.Combine(sample.Folders.Output, ConfigFile.Folder), $"{name}-*").Single());
        var awards = Match3AwardsConfigDictT.DeserializeFromBinary(Read("FBMatch3AwardsConfig"));
        // Hint rows are packed as a part of the one row of FBFlatbufferConfig, whereas the awards
        // have a file to themselves.
        var grouped = FlatbufferConfigDictT.DeserializeFromBinary(Read("FBFlatbufferConfig"));
        var hints = grouped.Values!.Single().HintSystemConfig!;

        Assert.Equal(2, awards.Values!.Single().MatchesComboCount);
        Assert.Equal(["a", "b"], hints.Values!.Select(row => row.Uid));
        // Index 1 is row b after sorting, the one with the shovel.
        Assert.Equal(("shovel", 4), hints.Values![1].PowerUpHintTimesFb!.Select(pair => (pair.Key, pair.Value)).Single());
        Assert.NotEmpty(hints.Hash!);
    }

    [Theory]
    [InlineData("BoosterConfig", "\n \"a\": {\n \"name\": \"STOP\" } ", "BoosterConfig.json(3): error CONTENT: a names 'STOP'")]
    [InlineData("BoosterConfig", "\"a\": { \"name\": \"play\", \"thumbnail\": \"sea\" }", "a names 'sea'")]
    [InlineData("LevelNarrativeConfig", "\"a\": { \"levelUid\": \"level9\" }", "a names 'level9'")]
    [InlineData("LevelNarrativeConfig", "\"a\": { \"dialog\": \"hello\" }", "a names 'hello'")]
    [InlineData("LivesConfig", "\n \"a\": { \"maxLifes\": 5 }", "LivesConfig.json(2): error CONTENT")]
    [InlineData("LivesConfig", "\"a\": {}, \"a\": {}", "LivesConfig.json(1): error CONTENT")]
    [InlineData("LevelNarrativeConfig", "\"a\": { \"takeMeUid\": \"shop\" }", "row a, field take_me_uid: Unknown action 'shop'")]
    [InlineData(
        "LockItemConfig",
        """ "a": { "conditionType": "Predicate", "args": [ "player.MaxLives>5" ] } """,
        "LockItemConfig, row a, field args: Unidentified token type")]
    [InlineData(
        "UnifiedPromotionConfig",
        """ "a": { "activationCall": "account:ResetProgression();quests:Restart()" } """,
        "row a, field activation_call: Unknown method identifier 'quests:Restart'")]
    [InlineData(
        "QuestConfig",
        """ "a": { "objectivesFb": [ { "progressCondition": "player.CurrentVersion" } ] } """,
        "row a, field progress_condition: 1Can't convert token 'stringConst'")]
    [InlineData("UnifiedPromotionConfig", """ "a": { "hudPrefab": "promo_none" } """, "row a: Unknown template 'promo_none'")]
    [InlineData("UnifiedPromotionConfig", """ "a": { "iapPrefab": "promo_starter_tile" } """, "sells the unknown product")]
    [InlineData("LifesConfig", "", "The game reads no table 'LifesConfig'")]
    [InlineData("WebshopConfig", "", "The game reads no table 'WebshopConfig'")]
    public void Mistakes_are_told_with_their_place(string table, string rows, string mistake)
    {
        using var sample = NewSample();
        // Empty rows give "{}", so the last two cases are refused for the name of the table alone.
        sample.Write($"config/{table}.json", "{" + rows + "}");
        Assert.Contains(mistake, Assert.Single(sample.Mistakes()));
    }

    [Fact]
    public void Levels_name_only_rows_that_exist()
    {
        using var sample = NewSample();
        // Offers only the row "default", so that the uid 'kind' in the level leads nowhere.
        sample.Write("config/AssistSystemConfig.json", """{ "default": {} }""");
        sample.Write("levels/main/1.txt", """
            Colours: Green Yellow Blue Red
            GoodReward: regular=10
            TargetWinRate: 70
            AssistSystemUid: kind

            Board:
              *******
              *******
              *******
              *******
              *******

            Stages:
              15 moves, Red 20
            """);
        // AssistSystemUid is on the fourth line of the level, and the file main/1.txt is known as
        // level1.
        Assert.Contains(
            "1.txt(4): error CONTENT: level1 names 'kind', which is not in AssistSystemConfig", Assert.Single(sample.Mistakes()));
    }

    [Fact]
    public void The_games_own_rows_suit_those_who_read_them()
    {
        // Comes first, so that errors logged while the configurations load are collected in its
        // list.
        using var stage = new TestStage();
        var config = new Config.Config();
        var loader = new ConfigsLoader(config, StartupConfigs.AllResolvers);
        // Forget drops the task, so a failed load doesn't throw here; the checks of Errors and
        // Loaded below catch it.
        loader.Init(async: false).Forget();

        var settings = new M3Settings();
        settings.SetupConfigs(config, changedConfigs: null);
        new SuperBoostSystem().SetupBoosterConfig(config, changedConfigs: null);
        Assert.Empty(stage.Errors);
        Assert.True(loader.Loaded);
        // Has to follow the number of mechanics that have a row for targeting.
        Assert.Equal(4, settings.MechanicTargetingConfigs!.Count);
        // Enum.Parse throws on a name that BoosterItem lacks, and that fails the test without a
        // further assertion.
        Assert.All(config.Get<BoosterConfig>()!.Values, row => Enum.Parse<BoosterItem>(row.EnumName!));
    }

    private static ContentSample NewSample()
    {
        var sample = new ContentSample();
        // Each language gets a file, if only an empty one, so that a missing language adds no
        // mistake of its own to those a test expects.
        foreach (string code in LanguageHelper.GetQPLanguages().Values)
            sample.Write($"texts/common/{code}.json", "{}");

        // Comes after the loop, so that no empty file from there can replace it. PLAY is the one
        // text that rows may name.
        sample.Write("texts/common/EN.json", """{ "PLAY": "Play" }""");
        return sample;
    }
}
