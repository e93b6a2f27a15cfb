using Engine.Storage;
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.Meta.Flow;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Player.Saving;

/// <summary>Repeats failed writes until they work, and tells the player that progress is lost or can't be saved.</summary>
/// <remarks>The messages wait for the map, so that they never interrupt a level.</remarks>
public sealed class SaveTroubleWatcher : IContextInitializable, IContextReleasable
{
    private const double RetrySeconds = 5;

    /// <summary>The failures of a disk at its limit come and go. Only one after a pause of this length is told again.</summary>
    private static readonly TimeSpan s_quietTime = TimeSpan.FromMinutes(5);

    private IAccountManager _accountManager = null!;
    private IPlayerManager _playerManager = null!;
    private IScreensManager _screensManager = null!;
    private ILocalizationManager _localization = null!;
    private IUpdateDispatcher _updates = null!;
    private GenericModalFactory _modals = null!;
    private double _nextRetryTime;
    private IPlayer? _player;
    private bool _beganWithProgress;
    private bool _isLossHandled;
    private bool _isFailureTold;
    private long _lastFailure;

    private static bool IsDiskFailing => LocalGameSave.IsStoreFailing || LastingFiles.IsFailing || Preferences.Store.IsFailing;

    /// <summary>A map that has not shown the last level's rewards would close the message when it has.</summary>
    private bool IsOnMap =>
        !_screensManager.IsTransitionInProgress
        && _screensManager.IsOnMap
        && _screensManager.GetCurrentController() is IFlowScreenController { IsFlowInProgress: false };

    /// <summary>Whether the server has brought back what was lost on this machine.</summary>
    private bool IsProgressBack => _accountManager.RemoteProgressSelected || _beganWithProgress;

    public void InitializeByContext(IContext context)
    {
        _accountManager = context.Resolve<IAccountManager>();
        _playerManager = context.Resolve<IPlayerManager>();
        _screensManager = context.Resolve<IScreensManager>();
        _localization = context.Resolve<ILocalizationManager>();
        _modals = context.Resolve<GenericModalFactory>();
        _updates = context.Resolve<IUpdateDispatcher>();
        _updates.OnUpdate += Watch;
    }

    public void ReleaseByContext(IContext context) => _updates.OnUpdate -= Watch;

    private void Watch()
    {
        // A player who has lost everything starts in the first level, and has won it by the time the map first shows.
        // The server's copy comes as another player.
        if (_playerManager.Player is { } player && player != _player)
        {
            _player = player;
            _beganWithProgress = player.PlayerDO.LevelStates?.Exists(static level => level.Stage > 0) == true;
        }

        if (LocalGameSave.IsProgressLost && !_isLossHandled && IsOnMap)
        {
            _isLossHandled = true;
            if (!IsProgressBack)
                Tell(_localization.getLocalizedText("SAVE_LOST_TITLE"), _localization.getLocalizedText("SAVE_LOST_TEXT"));
        }

        if (!IsDiskFailing)
            return;

        GameClock clock = GameLoop.Current.Clock;
        _isFailureTold &= clock.GetElapsedTime(_lastFailure) < s_quietTime;
        _lastFailure = clock.GetTimestamp();
        if (!_isFailureTold && IsOnMap)
        {
            _isFailureTold = true;
            Tell(_localization.getLocalizedText("SAVE_FAILING_TITLE"), _localization.getLocalizedText("SAVE_FAILING_TEXT"));
        }

        if (GameLoop.Current.Now < _nextRetryTime)
            return;

        _nextRetryTime = GameLoop.Current.Now + RetrySeconds;
        _playerManager.MarkDirty(force: true);
        Preferences.Save();
        Background.Run(LastingFiles.Retry).Forget();
    }

    private void Tell(string title, string text) => _modals.ShowWithOkButton(title, text, callback: null, autocloseOnOk: true);
}
