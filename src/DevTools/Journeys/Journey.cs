using System.Collections.ObjectModel;
using System.Numerics;
using Engine.Desktop.Host;
using Engine.Devices;
using Engine.Motion;
using Engine.Storage;
using Engine.Testing;
using Tilewind.App;
using Tilewind.App.Platform;
using Tilewind.Backend.BrainCloud;
using Tilewind.Backend.BrainCloud.Client;
using Tilewind.Core.Connectivity;
using Tilewind.DevTools.Debugging;
using Tilewind.DevTools.Proofreading;
using Tilewind.LocalServer;
using Tilewind.LocalServer.Failures;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Promotions;
using Tilewind.Meta.Trivia;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Player.Login;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.DevTools.Journeys;

/// <summary>Plays the whole game as a player would, on one data folder, through any number of starts.</summary>
/// <remarks>
/// Things are named as <see cref="Sight"/> explains, and touched through real pointer events. Every step throws a
/// <see cref="JourneyException"/> when the game has logged an error that was not allowed, or when a wait takes too long.
/// <see cref="JourneyLevels"/> adds the steps that play levels.
/// </remarks>
internal sealed class Journey : IDisposable
{
    /// <summary>The environment variable that names the folder for <see cref="KeepPicture"/>.</summary>
    public const string PictureFolderVariable = "TILEWIND_PICTURES";

    private const double PatienceSeconds = 60;
    private const int FramesBetweenLooks = 3;

    /// <summary>What a closed modal has uncovered takes a sooner tap at the same place for the second of a double click.</summary>
    private const double SecondsBetweenTaps = 0.3;

    /// <summary>As often as the preferences of the real program reach the disk.</summary>
    private const int FramesBetweenFlushes = 30;

    private static Phrasebook? s_phrasebook;

    private readonly JourneyStart _start;

    /// <summary>The root logs this harmless error whenever a restart happens to fall on one of its sending frames.</summary>
    private readonly List<string> _allowedErrors = ["Trying to Tick PriorityLoader while Game is restarting"];

    private GameRun? _run;
    private LayoutReport? _layout;
    private DateTimeOffset _now;
    private int _startCount;
    private (Vector2 Place, double Time) _lastTap;

    /// <summary>Starts the game and waits for its first screen.</summary>
    public Journey(JourneyStart? start = null)
    {
        _start = start ?? new JourneyStart();
        _now = _start.Date;
        foreach ((string name, byte[] content) in _start.Files ?? ReadOnlyDictionary<string, byte[]>.Empty)
        {
            string file = Path.Combine(DataFolder, name);
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllBytes(file, content);
        }

        Start();
    }

    /// <summary>Starts the game on a copy of another journey's data folder.</summary>
    private Journey(Journey original)
    {
        _start = original._start with
        {
            Faults = new Faults { IsOffline = original.Faults.IsOffline },
            ShowsPopups = false,
            Watcher = null,
        };
        _allowedErrors.AddRange(original._allowedErrors);
        _startCount = original._startCount;
        _now = original.Now;
        foreach (string file in original.ListFiles())
        {
            string copy = Path.Combine(DataFolder, Path.GetRelativePath(original.DataFolder, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }

        Start();
    }

    public string DataFolder { get; } = Directory.CreateTempSubdirectory("tilewind-journey-").FullName;

    public GameRun Game => _run ?? throw new InvalidOperationException("The game is not running");

    public TestStage Stage => Game.Stage;

    /// <summary>The servers' stand-in. Its state lasts from start to start; its sessions end with the program.</summary>
    public StandInServer Server => Game.Server;

    /// <summary>Orders failures of the stand-in and counts its calls, through all starts.</summary>
    public Faults Faults => _start.Faults;

    public DateTimeOffset Now => _run?.Stage.Clock.GetUtcNow() ?? _now;

    public ScreenType Screen => Game.Screens.GetCurrentScreenType();

    public IModalsManager Modals => Resolve<IModalsManager>();

    public IPlayer Player => Resolve<IPlayerManager>().Player!;

    public long Coins => Resolve<IWalletManager>().Balance.GetCurrencyDelta("regular");

    /// <summary>The texts in all languages, which are read once for all journeys.</summary>
    public Phrasebook Phrasebook => s_phrasebook ??= Server.Run(static world => new Phrasebook(world.Tables));

    public bool IsRunning => _run is not null;

    /// <summary>A service of the running game.</summary>
    public T Resolve<T>() => Game.Resolve<T>();

    /// <summary>From now on, errors that contain this text don't fail the journey.</summary>
    public void AllowError(string text) => _allowedErrors.Add(text);

    /// <summary>Starts the game after <see cref="Quit"/> or <see cref="Kill"/>, and waits for its first screen.</summary>
    /// <param name="prepare">Runs before the first frame, as to set a launch link or damage a file.</param>
    public void Start(Action? prepare = null)
    {
        var stage = new TestStage();
        stage.Clock.SetCalendar(_now);
        stage.Clock.Zone = _start.Zone;
        RandomSeeds.Fix(_start.Seed + _startCount);
        GameFolders.Data = DataFolder;
        Preferences.Store = new PreferenceStore(Path.Combine(DataFolder, "preferences.json")) { WritesOnlyOnFlush = true };
        if (_startCount++ == 0 && _start.Files is null)
        {
            // Computer players follow from the user id, so it is part of what the seed repeats.
            Preferences.Set(MultiDevice.UserIdKey, new Guid(_start.Seed, 0, 0, new byte[8]).ToString());
            _start.Install();
        }

        if (_start.HasDebugTools)
            DebugTools.Install();

        prepare?.Invoke();
        _run = new GameRun(stage, Faults, _start.PlaysTutorials);
        LoginManager.AlwaysBeginsOnMap = _start.BeginsOnMap;
        PromotionPriorityHandler.IsSilenced = !_start.ShowsPromotions;
        AutoPopupManager.IsSilenced = !_start.ShowsPopups;
        DailyTriviaManager.IsSilenced = _start.SilencesDailyTrivia;
        WaitForScreen(ScreenType.Map | ScreenType.Levels);
    }

    /// <summary>Ends the program as closing its window does.</summary>
    public void Quit()
    {
        AppEvents.Quitting.Raise();
        Preferences.SaveNow();
        Kill();
    }

    /// <summary>Ends the program at once: only what is on the disk at this moment is left.</summary>
    public void Kill()
    {
        ThrowOnErrors();
        Dictionary<string, byte[]> files = ListFiles().ToDictionary(static file => file, File.ReadAllBytes);
        _now = Now;
        GameRun run = Game;
        _run = null;
        run.Dispose();

        // Objects that are destroyed may still write, which a process that dies does not.
        foreach (string file in ListFiles())
            File.Delete(file);

        foreach ((string file, byte[] content) in files)
            File.WriteAllBytes(file, content);
    }

    /// <summary>Quits, lets the time pass, and starts again.</summary>
    public void Restart(TimeSpan away = default)
    {
        Quit();
        MoveClock(away);
        Start();
    }

    /// <summary>
    /// Looks at the game as it is when it starts now, without its popups, and leaves the running game as it was.
    /// </summary>
    public T InFreshStart<T>(Func<Journey, T> look)
    {
        Preferences.SaveNow();
        SynchronizationContext? context = SynchronizationContext.Current;
        Action putBack = ProcessValue.Remember();
        try
        {
            using var copy = new Journey(this);
            return look(copy);
        }
        finally
        {
            putBack();
            SynchronizationContext.SetSynchronizationContext(context);
        }
    }

    /// <summary>Lets time pass without running frames, whether the game runs or not.</summary>
    public void MoveClock(TimeSpan time)
    {
        _run?.Stage.Clock.Advance(time);
        _now += time;
    }

    /// <summary>Lets the computer sleep with the window open. On some systems the stopwatch stands still meanwhile.</summary>
    public void Sleep(TimeSpan time)
    {
        Stage.Clock.SetCalendar(Now + time);
        Step();
    }

    /// <summary>Cuts the network and waits until the game has noticed. It stays cut when the game starts again.</summary>
    public void GoOffline()
    {
        // The calls that fail before the game has noticed are logged.
        AllowError($"code={ReasonCodes.CLIENT_NETWORK_ERROR_TIMEOUT}");
        AllowError("Failed to fetch braincloud properties");
        AllowError("Sign in anonymously");
        AllowError("JWT");
        AllowError("Zendesk");
        Faults.IsOffline = true;
        if (_run is not null)
            WaitUntil(static () => !ConnectivityStatusManager.ConnectivityReachable, "the game is offline");
    }

    public void GoOnline()
    {
        Faults.IsOffline = false;
        if (_run is not null)
            WaitUntil(static () => ConnectivityStatusManager.ConnectivityReachable, "the game is online");
    }

    /// <summary>Waits until the game has signed in at the backend, and returns the player's profile id.</summary>
    public string WaitForSignIn()
    {
        var backend = Resolve<BrainCloudManager>();
        WaitUntil(() => backend.IsAuthenticated, "the game has signed in");
        return backend.ProfileId;
    }

    /// <summary>Minimises the window for that long.</summary>
    public void Minimise(TimeSpan time)
    {
        AppEvents.SetPaused(true);
        MoveClock(time);
        AppEvents.SetPaused(false);
        Step();
    }

    /// <summary>Runs frames for this many seconds.</summary>
    public void Run(double seconds)
    {
        for (double end = FrameTime.UnscaledNow + seconds; FrameTime.UnscaledNow < end;)
            Step();
    }

    /// <param name="condition">Asked every few frames.</param>
    /// <param name="what">Completes the sentence "Waited in vain until …".</param>
    /// <param name="seconds">How long to wait, in the game's time.</param>
    public void WaitUntil(Func<bool> condition, string what, double seconds = PatienceSeconds) =>
        WaitUntil(condition, () => what, seconds);

    /// <summary>Waits until one of these screens shows and no transition runs.</summary>
    public void WaitForScreen(ScreenType screens) => WaitUntil(() => IsOn(screens), $"{screens} shows");

    public bool IsOn(ScreenType screens) =>
        Sight.Find<ScreensManager>() is { IsTransitionInProgress: false } manager
        && manager.GetCurrentController() is not null
        && (manager.GetCurrentScreenType() & screens) != 0;

    public void WaitForModal(ModalsType modal)
    {
        IModalsManager modals = Modals;
        WaitUntil(() => modals.IsShowingModal(modal, includingHidingModals: false), $"{modal} shows");
    }

    /// <summary>Waits for an active component of that kind.</summary>
    public T WaitFor<T>()
        where T : class
    {
        WaitUntil(static () => Sight.Find<T>() is not null, $"a {typeof(T).Name} shows");
        return Sight.Find<T>()!;
    }

    /// <summary>Waits until the named object is on the screen. It may be covered.</summary>
    public void WaitFor(string name) => WaitUntil(() => Sees(name), $"'{name}' shows");

    public bool Sees(string name) => Sight.Named(name).Any(Sight.IsOnScreen);

    /// <summary>Whether a tap on the named object would do something: it is uncovered and not switched off.</summary>
    public bool CanTap(string name) => Sight.Named(name).Any(Sight.AnswersTap);

    /// <summary>Waits for the named object and returns the text of its first label.</summary>
    public string Read(string name)
    {
        WaitFor(name);
        return Sight.Named(name).First(Sight.IsOnScreen).SceneObject.GetInChildren<UiText>()?.Text ?? "";
    }

    /// <summary>Waits until the named object is uncovered and at rest, and taps it.</summary>
    /// <param name="name">Names the thing.</param>
    /// <param name="times">2 for a double tap, whose second tap goes to whatever lies there by then.</param>
    public void Tap(string name, int times = 1) => TapAt(Reach(() => Sight.Named(name), name), times);

    public void Tap(Component part, int times = 1) => TapAt(Reach(() => [(UiRect)part.Transform], part.Name), times);

    /// <summary>Taps a point of the screen, in pixels from its lower left corner.</summary>
    public void TapAt(Vector2 place, int times = 1)
    {
        for (int i = 0; i < times; i++)
        {
            Stage.Tap(place);
            _lastTap = (place, FrameTime.UnscaledNow);
            Step();
        }
    }

    /// <summary>Holds a finger still on a place. Whatever the screen does meanwhile, the finger lifts there.</summary>
    /// <param name="place">In pixels from the lower left corner of the screen.</param>
    /// <param name="seconds">How long the finger stays down.</param>
    /// <param name="meanwhile">Runs halfway, such as a key that changes the screen.</param>
    public void Hold(Vector2 place, double seconds, Action? meanwhile = null)
    {
        Stage.Send(InputEvent.Press(place));
        Run(seconds / 2);
        meanwhile?.Invoke();
        Run(seconds / 2);
        Stage.Send(InputEvent.Release(place));
    }

    public void Drag(string name, Vector2 way)
    {
        Vector2 from = Reach(() => Sight.Named(name), name);
        Stage.Drag(from, from + way, frames: 8);
        Step();
    }

    /// <summary>Turns the mouse wheel over a list, downwards and then upwards, until the named object can be tapped.</summary>
    public void ScrollTo(string name, string list)
    {
        const int mostNotches = 200;
        Vector2 place = Reach(() => Sight.Named(list), list);
        for (int notch = 0; notch < mostNotches * 3 && !CanTap(name); notch++)
        {
            Stage.Send(InputEvent.Roll(place, new Vector2(0, notch < mostNotches ? -1 : 1)));
            Step();
        }

        Reach(() => Sight.Named(name), name);
    }

    /// <summary>Taps an input field and types into it.</summary>
    public void Type(string field, string text)
    {
        Tap(field);
        Stage.Type(text);
        Step();
    }

    public void Press(Key key)
    {
        Stage.Press(key);
        Step();
    }

    /// <summary>
    /// Fails if a picture is missing or a text does not fit in some language, and keeps a picture of the screen if the
    /// environment names a folder for it.
    /// </summary>
    public void KeepPicture(string name)
    {
        const double settlingSeconds = 1;
        Run(settlingSeconds);
        if (_start.Watcher is { } watcher)
        {
            watcher.KeepPicture(this, name);
            return;
        }

        if (Environment.GetEnvironmentVariable(PictureFolderVariable) is { Length: > 0 } folder)
            OffscreenCamera.Take(Path.Combine(Directory.CreateDirectory(folder).FullName, name + ".png"));

        ThrowOnMissingPicture();

        // The debug tools speak English only.
        if (_start.HasDebugTools)
            return;

        _layout ??= new LayoutReport(Phrasebook);
        _layout.CheckLabels();
        if (_layout.Lines.Count > 0)
            throw new JourneyException($"Texts don't fit:\n{string.Join('\n', _layout.Lines)}");
    }

    public void ThrowOnMissingPicture()
    {
        if (Sight.MissingPictures().FirstOrDefault() is { } missing)
            throw Fail($"{Sight.PathOf(missing.Transform)} has no picture");
    }

    public void Dispose()
    {
        _run?.Dispose();
        Directory.Delete(DataFolder, recursive: true);
    }

    /// <summary>Makes the exception for a failure, with what is open and what is locked.</summary>
    public JourneyException Fail(string reason)
    {
        ScreensManager? screens = Sight.Find<ScreensManager>();
        ScreenType? screen = screens?.GetCurrentController() is null ? null : screens.GetCurrentScreenType();
        ModalsManager? modals = Sight.Find<ModalsManager>();
        return new JourneyException($"""
            {reason}
            Screen: {screen}, changing: {screens?.IsTransitionInProgress}
            Top modal: {modals?.CurrentActiveModal?.GetType().Name ?? "none"}, waiting: {modals?.LogQueue()}
            Input locked: {!UiPointer.Enabled}, time scale: {FrameTime.Scale}
            Not on the counters yet: {Sight.Find<AppController>()?.Wallet?.TransactionsDeltaPool.GetAllDeltas()}
            Can be tapped: {string.Join(", ", Sight.Controls().Select(static control => control.Name))}
            """);
    }

    private void WaitUntil(Func<bool> condition, Func<string> describe, double seconds)
    {
        for (double end = FrameTime.UnscaledNow + seconds; !condition(); Step())
        {
            if (FrameTime.UnscaledNow >= end)
                throw Fail($"Waited in vain until {describe()}");
        }
    }

    /// <summary>Waits until one of the objects can be tapped and has nearly stopped moving, and returns its centre.</summary>
    private Vector2 Reach(Func<IEnumerable<UiRect>> things, string name)
    {
        const float restingPixels = 4;
        const float fingerPixels = 50;
        Vector2? place = null;
        WaitUntil(IsAtRest, Describe, PatienceSeconds);
        return place!.Value;

        bool IsAtRest()
        {
            Vector2? before = place;
            place = things().FirstOrDefault(IsReady) is { } thing ? TestStage.MiddleOf(thing) : null;
            return before is { } from && place is { } to && Vector2.Distance(from, to) < restingPixels && !IsDoubleTap(to);
        }

        bool IsDoubleTap(Vector2 to) =>
            Vector2.Distance(_lastTap.Place, to) < fingerPixels
            && Math.Abs(FrameTime.UnscaledNow - _lastTap.Time) < SecondsBetweenTaps;

        // A modal ignores taps while it opens or turns a page.
        static bool IsReady(UiRect thing) =>
            Sight.CanBeTapped(thing)
            && thing.SceneObject.GetInParents<ModalMotion>()?.HasTweens() != true
            && !Sight.IsInLockedGroup(thing);

        string Describe() => things().FirstOrDefault() is not { } thing ? $"'{name}' exists"
            : Sight.TopAt(thing) is { } cover ? $"'{name}' can be tapped; on top lies {Sight.PathOf(cover.Transform)}"
            : $"'{name}' can be tapped; nothing takes a tap at its place";
    }

    private void Step()
    {
        // A sign-out wipes the preferences, and the switch with them.
        if (!_start.PlaysTutorials && PlayerProfileLocal.IsTutorialEnabled())
            PlayerProfileLocal.SetTutorialEnabled(false);

        Stage.Step(FramesBetweenLooks);
        if (Stage.Loop.Frame % FramesBetweenFlushes < FramesBetweenLooks)
            Preferences.Save();

        _start.Watcher?.Watch(this);
        ThrowOnErrors();
    }

    private void ThrowOnErrors()
    {
        if (_start.ReportError is { } report)
        {
            foreach (string error in Stage.Errors.Where(error => !_allowedErrors.Exists(error.Contains)))
                report(error);

            Stage.ForgetErrors();
        }

        if (Stage.Errors.FirstOrDefault(error => !_allowedErrors.Exists(error.Contains)) is { } logged)
            throw Fail($"The game logged an error: {logged}");
    }

    private string[] ListFiles() => Directory.GetFiles(DataFolder, "*", SearchOption.AllDirectories);
}
