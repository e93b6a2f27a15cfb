/*
 * Holds the newest saved game until it is worth sending, so that a burst of saves costs one
 * upload. Schedule replaces the waiting record and marks it dirty, and UploadWhenDue, which
 * PlayerSaver hooks to the update event, starts ExecuteServerSave once changes pause or the last
 * upload is long enough ago. ForceSave skips those waits. A record that the server does not take
 * is scheduled again, unless a newer one or a Drop came meanwhile.
 */
using FBConfig;
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Core.Connectivity;

namespace Tilewind.Player.Saving;

/// <summary>Sends what was saved to the server: soon after the last change, or now and then while changes keep coming.</summary>
internal sealed class SavedGameUpload(IAccountManager accounts)
{
    private const int FallBackDebounceDelaySeconds = 15;
    private const int FallBackMaxDelaySeconds = 30;

    private static readonly HashSet<Type> s_requiredConfigs = [typeof(SystemConfig)];

    private int _debounceDelay = FallBackDebounceDelaySeconds;
    private int _maxDelay = FallBackMaxDelaySeconds;
    private DateTimeOffset _lastChangeTime = DateTimeOffset.MinValue;
    private DateTimeOffset _lastServerSaveTime = DateTimeOffset.MinValue;
    private bool _isDirty;
    private bool _isSaving;
    private PlayerSavedGame _lastSavedGame;

    /// <summary>Counts the calls of <see cref="Drop"/>, so that a store that was running then is not uploaded either.</summary>
    public int DropCount { get; private set; }

    public void SetupConfigs(IConfig config, IReadOnlySet<Type>? changedConfigs)
    {
        // Null means that no change set is given, as at the first setup, and the delays are then
        // read.
        if (changedConfigs?.Overlaps(s_requiredConfigs) == false)
            return;

        SystemConfig system = config.TryGetDefaultFromDictionary<SystemConfig>();
        if (system.IsNull() || system.SaveGameProgressConfig is not { } delays)
            return;

        // Zero counts as not set and keeps the delay in force.
        if (delays.DebounceDelay != 0)
            _debounceDelay = delays.DebounceDelay;

        if (delays.MaxDelay != 0)
            _maxDelay = delays.MaxDelay;
    }

    public void Schedule(PlayerSavedGame savedGame)
    {
        _lastSavedGame = savedGame;
        _isDirty = true;
        _lastChangeTime = GameLoop.Current.Clock.GetUtcNow();
    }

    public void UploadWhenDue()
    {
        if (!_isDirty || _isSaving || !ConnectivityStatusManager.ConnectivityReachable)
            return;

        DateTimeOffset now = GameLoop.Current.Clock.GetUtcNow();
        // It waits only while both delays still run. With 15 and 30, a change every 5 seconds
        // never reaches the pause of 15, so the upload starts 30 seconds after the previous one.
        if ((now - _lastChangeTime).TotalSeconds < _debounceDelay && (now - _lastServerSaveTime).TotalSeconds < _maxDelay)
            return;

        _lastServerSaveTime = now;
        ExecuteServerSave().Forget();
    }

    public void ForceSave()
    {
        if (_isDirty)
            ExecuteServerSave().Forget();
    }

    /// <summary>Forgets the record that waits for its upload, because a newer one or a server copy has overtaken it.</summary>
    public void Drop()
    {
        DropCount++;
        _isDirty = false;
        _lastSavedGame = default;
    }

    public void Reset()
    {
        _lastSavedGame = default;
        _lastChangeTime = DateTimeOffset.MinValue;
        _lastServerSaveTime = DateTimeOffset.MinValue;
        _isDirty = false;
        _isSaving = false;
    }

    private async Task ExecuteServerSave()
    {
        (PlayerSavedGame savedGame, int dropCount) = (_lastSavedGame, DropCount);
        // Cleared before the await, so that a Schedule during the upload shows up as dirty
        // afterwards.
        _isDirty = false;
        _isSaving = true;
        try
        {
            bool isTaken = await accounts.LocalGameSaved(savedGame);
            if (!isTaken && !_isDirty && dropCount == DropCount)
                Schedule(savedGame);
        }
        catch (Exception failure)
        {
            QzvDebug.LogError(LogCat.General, $"Error during scheduled server save: {failure.Message}");
        }
        finally
        {
            // If this stayed true after a failure, UploadWhenDue would start nothing more until
            // Reset.
            _isSaving = false;
        }
    }
}
