/*
 * Sends the last locally stored game to the account manager's remote save. UploadWhenDue checks
 * two timers, ForceSave skips them, and both act only while _isDirty is set and end in
 * ExecuteServerSave, which lets one upload run at a time. The dirty flag, the change time and the
 * game to send are set after a local save, and SetupConfigs can replace the two delays.
 */
using FBConfig;
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Player.Saving;

namespace Tilewind.Player;

// Saved games go to the server when the player pauses, and now and then while changes keep coming.
public sealed partial class PlayerManager
{
    /// <summary>
    /// Both delays are in seconds, as they are compared with TotalSeconds.
    /// </summary>
    private const int FallBackDebounceDelay = 15;
    private const int FallBackMaxDelay = 30;

    private static readonly HashSet<Type> s_requiredConfigs = [typeof(SystemConfig)];

    private int _debounceDelay = FallBackDebounceDelay;
    private int _maxDelay = FallBackMaxDelay;
    private DateTimeOffset _lastChangeTime = DateTimeOffset.MinValue;
    /// <summary>
    /// Starting at MinValue makes the maximum delay count as long past, so the first change is due
    /// at the next check.
    /// </summary>
    private DateTimeOffset _lastServerSaveTime = DateTimeOffset.MinValue;
    private bool _isDirty;
    private bool _isSaving;
    private PlayerSavedGame _lastSavedGame;

    public Task SaveDataToRemote(PlayerSavedGame savedGame) => _accountManager!.LocalGameSaved(savedGame);

    private void SetupConfigs(IConfig config, IReadOnlySet<Type>? changedConfigs)
    {
        // A null set does not count as "nothing relevant changed": null == false is false, so the
        // config is read.
        if (changedConfigs?.Overlaps(s_requiredConfigs) == false)
            return;

        SystemConfig system = config.TryGetDefaultFromDictionary<SystemConfig>();
        if (system.IsNull() || system.SaveGameProgressConfig is not { } delays)
            return;

        // A 0 keeps the delay in use now, which may come from an earlier config and not from the
        // fallback.
        if (delays.DebounceDelay != 0)
            _debounceDelay = delays.DebounceDelay;

        if (delays.MaxDelay != 0)
            _maxDelay = delays.MaxDelay;
    }

    private void UploadWhenDue()
    {
        if (!_isDirty)
            return;

        DateTimeOffset now = GameLoop.Current.Clock.GetUtcNow();
        // With delays of 15 and 30, a change every 10 seconds would put off the first condition
        // without end. The second one still sends 30 seconds after the last upload.
        if ((now - _lastChangeTime).TotalSeconds >= _debounceDelay || (now - _lastServerSaveTime).TotalSeconds >= _maxDelay)
            ExecuteServerSave().Forget();
    }

    private void ForceSave()
    {
        if (_isDirty)
            ExecuteServerSave().Forget();
    }

    private async Task ExecuteServerSave()
    {
        // A call during an upload is dropped and not queued.
        if (_isSaving)
            return;

        _isSaving = true;
        // After a failure _isDirty and _lastServerSaveTime keep their values, so the next check
        // that is due tries again. _isSaving must be cleared on both ways out, or no later upload
        // could start.
        try
        {
            await SaveDataToRemote(_lastSavedGame);
            _lastServerSaveTime = GameLoop.Current.Clock.GetUtcNow();
            _isDirty = false;
        }
        catch (Exception failure)
        {
            QzvDebug.LogError(LogCat.General, $"Error during scheduled server save: {failure.Message}");
        }
        finally
        {
            _isSaving = false;
        }
    }
}
