/*
 * Checks which theme is in force at a given time and how locks, side maps and placements affect
 * it. NewManager sets the calendar, fills a context with assets, config and the fakes held in the
 * fields, and returns a manager that has been through Initialize and then Setup. The themes it
 * builds map the modal header to their own uid, so asking for that header tells which theme is
 * active. Tests then change the shared locks, events or screens and ask again.
 */
using Engine.Scene;
using Engine.Storage;
using Engine.Testing;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Content;
using Tilewind.Content.Bundles;
using Tilewind.Core.Time;
using Tilewind.DevTools.Boards;
using Tilewind.Levels.Play;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.SideMaps;
using Tilewind.Player;
using Tilewind.Player.Database.Records;
using Tilewind.Tests.Config;
using Tilewind.Tests.Content;
using Tilewind.Tests.Meta;
using Tilewind.Ui;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Themes;

namespace Tilewind.Tests.Ui.Themes;

public class ThemeManagerTests
{
    private readonly FakeGameEvents _events = new();
    private readonly FakeScreensBuilder _screens = new();
    private readonly FakeLocks _locks = new();
    private readonly BundlesBackgroundDownloaderManager _downloader = new();
    /// <summary>
    /// Set by NewManager, so it is null until a test has called that.
    /// </summary>
    private MessageDispatcher _dispatcher = null!;

    /// <summary>
    /// The timeline starts on 1 March at 10:00 UTC, and the turns last 7 + 7 + 14 = 28 days. On 20
    /// March c is on, which runs from the 15th to the 29th. At exactly 10:00:00 on the 29th no
    /// theme holds, and a second later the round begins again with a.
    /// </summary>
    [Theory]
    [InlineData("2024-03-20T09:00:00Z", "c")]
    [InlineData("2024-03-29T10:00:00Z", "")]
    [InlineData("2024-03-29T10:00:01Z", "a")]
    public void Themes_take_turns(string now, string enabled)
    {
        using TestStage stage = new();
        ThemeManager themes = NewManager(stage, now, Relative("a", 0, 7), Relative("b", 1, 7), Relative("c", 2, 14));
        Assert.Equal(enabled, themes.GetThemedObject<string>(ThemePlacementId.ModalHeader) ?? "");
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void A_locked_theme_comes_after_a_won_level()
    {
        using TestStage stage = new();
        _locks.Locked.Add("a");
        // On 5 March both a and b are within their 10 days. The row without a start time must not
        // keep the others from working.
        ThemeManager themes =
            NewManager(stage, "2024-03-05T12:00:00Z", Absolute("a", 1), Absolute("b", 2), Absolute("broken", null));
        int calls = 0;
        themes.OnThemeUnlocked += () => calls++;
        Assert.Equal("b", themes.GetThemedObject<string>(ThemePlacementId.ModalHeader));

        _locks.Locked.Clear();
        // Clearing the lock alone changes nothing; the theme switches once a won level is
        // reported.
        Assert.Equal("b", themes.GetThemedObject<string>(ThemePlacementId.ModalHeader));
        LevelFinishedEvent won = _dispatcher.GetMessage<LevelFinishedEvent>();
        won.isWin = true;
        _dispatcher.TriggerEvent(won);
        Assert.Equal("a", themes.GetThemedObject<string>(ThemePlacementId.ModalHeader));
        Assert.Equal(1, calls);
        // The key holds the theme uid and the profile id. The default of -1 tells a stored 0 from
        // a missing entry.
        Assert.Equal(0, Preferences.GetInt("ThemeLockStatus_a_me", -1));

        _events.SideMapEvent = "fair";
        // This theme has no mappings. It is ignored until the side map is the current screen, and
        // then gives null instead of falling back to the scheduled theme.
        _events.Settings = new EndGameEventSettings { Theme = new ThemeDefinition() };
        Assert.NotNull(themes.GetThemedObject<string>(ThemePlacementId.ModalHeader));
        _screens.CurrentScreenType = ScreenType.SideMapScreen;
        Assert.Null(themes.GetThemedObject<string>(ThemePlacementId.ModalHeader));
    }

    [Fact]
    public void A_place_shows_its_theme_or_its_usual_child()
    {
        using TestStage stage = new();
        _locks.Locked.Add("a");
        ThemeManager themes = NewManager(stage, "2024-03-05T12:00:00Z", Absolute("a", 1));
        EngineContext context = new();
        context.AddServiceToRegister<IThemeManager>(themes);
        context.RegisterContext(null);
        ContextedUiBehaviour.SetupRootContext(context);

        SceneObject place = new("Place", stage.Canvas.Transform);
        SceneObject usual = new("Usual", place.Transform);
        List<string> shown = [];
        // The handler is attached while the component is being added, so that the first update,
        // still with the usual child, is heard.
        ThemeablePlacement placement =
            place.Add<ThemeablePlacement>(made => made.PlacementUpdated += part => shown.Add(part!.Name));
        _locks.Locked.Clear();
        // Setup takes the locks again, so here the theme opens without a won level.
        themes.Setup(_locks, _events.Manager);
        placement.UpdateTheme();

        Assert.Equal(["Usual", "Wreath", "Wreath"], shown);
        Assert.False(usual.ActiveSelf);
        // Two updates report the wreath, yet it stands as a single child beside the usual one, so
        // updating again must not add another.
        Assert.Equal(2, place.Transform.Children.Count);
    }

    private static ThemeConfigT Relative(string uid, int index, int days) =>
        new() { Uid = uid, SchedulingType = "Relative", RelativeSortIndex = index, DurationInDays = days };

    /// <summary>
    /// A null day leaves the start time out, which makes the broken row.
    /// </summary>
    private static ThemeConfigT Absolute(string uid, int? day) => new()
    {
        Uid = uid,
        SchedulingType = "Absolute",
        AbsoluteStartTime = day is { } start ? new DayMonthYearT { Day = start, Month = 3, Year = 2024 } : null,
        DurationInDays = 10,
    };

    private ThemeManager NewManager(TestStage stage, string now, params ThemeConfigT[] rows)
    {
        stage.Clock.SetCalendar(DateTimeOffset.Parse(now));
        _dispatcher = new MessageDispatcher();
        _dispatcher.Register<LevelFinishedEvent>();
        FakeAssets assets = [];
        foreach (ThemeConfigT row in rows)
        {
            SceneObject wreath = new("Wreath", ui: true);
            // The definition is looked up by the theme's uid plus this suffix, so the key has to
            // match the Uid of the config row.
            assets[row.Uid + "_theme_definition"] = new ThemeDefinition
            {
                themeMapping =
                    [new(ThemePlacementId.ModalHeader, row.Uid!), new(ThemePlacementId.LandingScreen_AnimationChars, wreath)],
            };
        }

        EngineContext context = new();
        FakeBundles bundles = new();
        context.AddServiceToRegister<IBundleManager>(bundles);
        context.AddServiceToRegister<IAssetsManager>(assets);
        context.AddServiceToRegister(new TimeManager());
        context.AddServiceToRegister<IBundleInfoProvider>(bundles);
        context.AddServiceToRegister(
            StandIn.For<IAccountManager>(new Profile { ProfileDataModel = new ProfileDataModel("me", "Kim") }));
        context.AddServiceToRegister<IEventDispatcher>(_dispatcher);
        context.AddServiceToRegister<IScreensBuilder>(_screens);
        context.AddServiceToRegister<IGameEventResourceManager>(_events.Resources);
        context.AddServiceToRegister<IConfig>(ConfigTables.Of(
            ConfigTables.Table<ThemeConfig, ThemeConfigT>(rows),
            ConfigTables.Table<ThemeMetaConfig, ThemeMetaConfigT>(new ThemeMetaConfigT
            {
                Uid = "default",
                RelativeTimelineStart = new DayMonthYearT { Day = 1, Month = 3, Year = 2024 },
                UtcHourToStart = 10,
            })));
        context.RegisterContext(null);
        ThemeManager themes = new(_downloader);
        themes.Initialize(context);
        themes.Setup(_locks, _events.Manager);
        return themes;
    }
}
