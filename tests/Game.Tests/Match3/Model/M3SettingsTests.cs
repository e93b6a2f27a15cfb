/*
 * Checks the match settings from three sides: the values in the shipped JSON file, the reader's
 * messages for faulty JSON, and the parts that are computed from config tables or from the current
 * screen. SettingsReader fills an M3Settings from bytes and turns picture names into sprites
 * through the function it is given. SetupConfigs then builds the giant pinata configuration from
 * the tables. The floor test takes the longer way: it registers the settings as a service in an
 * EngineContext and lets the context connect them to the tables, the screen and the event.
 */
using System.Text;
using Engine.Drawing;
using Engine.Testing;
using Engine.Values;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Content.Settings;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Meta.GameEvents;
using Tilewind.Tests.Config;
using Tilewind.Tests.Meta;
using Tilewind.Tests.Ui;
using Tilewind.Ui.Screens;

namespace Tilewind.Tests.Match3.Model;

public class M3SettingsTests
{
    [Fact]
    public void The_file_fills_in_what_has_no_default()
    {
        // The file is looked up beside the test binaries, so it has to be copied there by the
        // build. The function passed to the reader answers null for every name, which keeps
        // pictures out of this test.
        byte[] file = File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "settings", "M3Settings.json"));
        M3Settings settings = SettingsReader.Read<M3Settings>(file, "M3Settings", static _ => null);

        // Falling speeds are negative because tiles move down, so they are negated here to share
        // the check for values above zero.
        float[] needed =
        [
            settings.SwapSpeed, settings.RocketSpeed, settings.TukTukSpeed, settings.VerticalBoosterSpeed,
            settings.HorizontalBoosterSpeed, settings.BombBusyTime, settings.TileCollisionRadius,
            -settings.TileFallingSettings.StartFallingSpeed, -settings.TileFallingSettings.MaxFallingSpeed,
        ];
        Assert.All(needed, value => Assert.True(value > 0));
        Assert.Equal(0.5f, settings.GlowInOutDuration);
        // Enum.GetValues sorts by value, so Skip(1) leaves out the lowest member, and only the
        // others need a priority.
        Assert.All(
            Enum.GetValues<AutoBoosterSettlePriorityType>().Skip(1),
            type => Assert.True(settings.GetAutoBoosterPriorityByType(type) > 0));
        Assert.NotNull(settings.GetScoreMaterial(TileKinds.White));
        Assert.Null(settings.GetScoreMaterial(TileKinds.None));
        Assert.NotSame(settings.GetShakeParams(ShakeSettingsType.Bomb), settings.GetShakeParams(ShakeSettingsType.ClearBoard));
        Assert.Equal(-0.2f, settings.GetMatchSetting(isManual: true, isFormingBooster: false).ScaleCurve.At(0.35f), 0.001f);
    }

    /// <summary>
    /// The three mistakes are an unknown key, a value that is no colour, and a curve point with one
    /// number only. For the last, the message names the inner key.
    /// </summary>
    [Theory]
    [InlineData("""{ "SwapSped": 5 }""", "SwapSped")]
    [InlineData("""{ "BoardDimColor": "blue" }""", "BoardDimColor")]
    [InlineData("""{ "TileFallingSettings": { "StartToMaxSpeedCurve": [ [ 1 ] ] } }""", "StartToMaxSpeedCurve")]
    public void A_mistake_is_named(string json, string place)
    {
        InvalidDataException mistake = Assert.Throws<InvalidDataException>(() =>
            SettingsReader.Read<M3Settings>(Encoding.UTF8.GetBytes(json), "M3Settings.json", static _ => null));

        // The number in brackets is the line; each JSON text here has only one.
        Assert.Contains("M3Settings.json(1)", mistake.Message);
        Assert.Contains(place, mistake.Message);
    }

    /// <summary>
    /// No file is read here, so these durations come from the defaults of M3Settings itself.
    /// </summary>
    [Theory]
    [InlineData(0, 0.97f)]
    [InlineData(100, 1.55f)]
    public void Propellers_fly_longer_to_far_targets(float distance, float seconds) =>
        Assert.Equal(
            seconds,
            new M3Settings().GetSettingsForEffect<PropellerEffectSettings>(FxType.PropellerFlight)!.GetFlightDuration(distance));

    [Fact]
    public void Only_the_tables_it_reads_are_read_again()
    {
        M3Settings settings = new();
        // Null for the changed types stands for a first load and builds everything.
        settings.SetupConfigs(MakeTables(), changedConfigs: null);
        GiantPinataConfiguration? first = settings.GiantPinataConfiguration;

        // Each call gets newly made tables with equal rows. The same instance therefore means that
        // the rebuild was skipped, and a different one means that it ran, though the contents
        // match.
        settings.SetupConfigs(MakeTables(), new HashSet<Type> { typeof(BoosterConfig) });
        Assert.Same(first, settings.GiantPinataConfiguration);
        settings.SetupConfigs(MakeTables(), new HashSet<Type> { typeof(GiantPinataOutcomeConfig) });
        Assert.NotSame(first, settings.GiantPinataConfiguration);

        // The first row that names a reward counts, and so does the first row's number.
        Assert.Equal((2, 3f), (first!.MaxSpawnCount, first.RewardConfigurations[GiantPinataRewardType.Bomb]));
        // ColorBomb is taken from row b, the only one to name it. "Trumpet" is no reward type and
        // is dropped without stopping the rest.
        Assert.Equal([GiantPinataRewardType.Bomb, GiantPinataRewardType.ColorBomb], first.RewardConfigurations.Keys);
    }

    /// <summary>
    /// The event's floor needs both the side map screen and sprites of its own; if either is
    /// missing, the level's floor is used.
    /// </summary>
    [Theory]
    [InlineData(ScreenType.LevelScreen, true, "a b a")]
    [InlineData(ScreenType.SideMapLevelScreen, true, "sea shore sea")]
    [InlineData(ScreenType.SideMapLevelScreen, false, "a b a")]
    public void The_floor_is_chequered_in_the_colours_of_the_level_or_its_event(
        ScreenType screen, bool hasEventFloor, string floor)
    {
        using TestStage stage = new();
        byte[] file = Encoding.UTF8.GetBytes("""{ "_boardCellBackground": [ { "CheckmateNormalSprites": [ "a", "b" ] } ] }""");
        M3Settings settings = SettingsReader.Read<M3Settings>(file, "M3Settings.json", MakeSprite);
        GameEventSettings look = new() { CellBgs = hasEventFloor ? [MakeSprite("sea"), MakeSprite("shore")] : null };
        FakeGameEvents sideMap = new() { Settings = look };
        using MessageDispatcher dispatcher = new();
        EngineContext context = new();
        context.AddServiceToRegister<IEventDispatcher>(dispatcher);
        context.AddServiceToRegister(MakeTables());
        context.AddServiceToRegister<IScreensBuilder>(new FakeScreensBuilder { CurrentScreenType = screen });
        context.AddServiceToRegister<IGameEventManager>(sideMap.Manager);
        context.AddServiceToRegister<IGameEventResourceManager>(sideMap.Resources);
        context.AddServiceToRegister(new LevelHolder { level = new PlainLevel() });
        context.AddServiceToRegister(settings);
        // The services must be registered before this call, as the settings find their tables,
        // screen and event through the context.
        context.RegisterContext(null);

        // The coordinates add up to 0, 1 and 2, so the sprites go first, second, first.
        Coords[] cells = [new(0, 0), new(1, 0), new(1, 1)];
        Assert.Equal(floor, string.Join(' ', cells.Select(cell => settings.GetCellBackgroundSprite(cell)!.Name)));

        GiantPinataConfiguration? old = settings.GiantPinataConfiguration;
        // The test never calls SetupConfigs itself; the rebuild shows that the registered settings
        // listen for config updates.
        Tilewind.Config.Config.RaiseConfigUpdated(MakeTables(), new HashSet<Type> { typeof(GiantPinataOutcomeConfig) });
        Assert.NotSame(old, settings.GiantPinataConfiguration);
    }

    /// <summary>
    /// Only the name matters to the tests; the picture behind it is an empty stream.
    /// </summary>
    private static Sprite MakeSprite(string name) =>
        new(name, new PicturePage(name, 8, 8, static () => Stream.Null), new Rect(0, 0, 8, 8));

    /// <summary>
    /// Makes a new table on each call, with Bomb in both rows and an unknown reward in the second,
    /// so that precedence and skipping can be seen.
    /// </summary>
    private static IConfig MakeTables() =>
        ConfigTables.Of(ConfigTables.Table<GiantPinataOutcomeConfig, GiantPinataOutcomeConfigT>(
        Row("a", 2, ("Bomb", 3)),
        Row("b", 4, ("Bomb", 9), ("ColorBomb", 1), ("Trumpet", 1))));

    private static GiantPinataOutcomeConfigT Row(string uid, int count, params (string Key, float Weight)[] weights) => new()
    {
        Uid = uid,
        Count = count,
        Distribution = [.. weights.Select(weight => new DictStringFloatT { Key = weight.Key, Value = weight.Weight })],
    };
}
