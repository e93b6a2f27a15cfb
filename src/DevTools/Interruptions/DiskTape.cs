using Engine.Storage;
using Engine.Testing;
using Tilewind.App;
using Tilewind.DevTools.Journeys;
using Tilewind.Player;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.DevTools.Interruptions;

/// <summary>Keeps each state in which a kill could leave the data folder during journeys.</summary>
internal sealed class DiskTape : IJourneyWatcher
{
    /// <summary>A player reads what is new, while the game saves what it has changed.</summary>
    private const double ReadingSeconds = 8;

    private readonly HashSet<string> _summaries = [];
    private string _view = "";
    private Journey? _journey;
    private TestStage? _stage;

    /// <summary>Saves whenever something new shows, as closing the window at that moment does.</summary>
    public bool SavesAtNews { get; set; }

    /// <summary>In the order of their times. States that differ in nothing that matters are kept once.</summary>
    public List<DiskState> States { get; } = [];

    /// <summary>How many modals and screens have shown.</summary>
    public int ViewCount { get; private set; }

    /// <summary>Names what is on top of the screen.</summary>
    public static string FindView() => Sight.Find<ModalsManager>()?.CurrentActiveModal is { } modal ? modal.GetType().Name
        : Sight.Find<ScreensManager>() is { } screens && screens.GetCurrentController() is not null
            ? $"{screens.GetCurrentScreenType()}"
            : "the loading screen";

    public void Watch(Journey journey)
    {
        _journey = journey;

        // Each start of the game forgets its listeners.
        if (_stage != journey.Stage)
        {
            _stage = journey.Stage;
            SafeFile.Written += Keep;
        }

        string view = FindView();
        if (view == _view)
            return;

        _view = view;
        ViewCount++;
        journey.Stage.Run(ReadingSeconds);
        if (!SavesAtNews || Sight.Find<AppController>()?.Wallet is null)
            return;

        ((PlayerManager)journey.Resolve<IPlayerManager>()).SendAppToBackground();
        Preferences.SaveNow();
    }

    public void KeepPicture(Journey journey, string name)
    {
    }

    private void Keep()
    {
        if (_journey is not { IsRunning: true } journey)
            return;

        DiskState state = DiskState.Read(journey, FindView());
        if (_summaries.Add(state.Summarise()))
            States.Add(state);
    }
}
