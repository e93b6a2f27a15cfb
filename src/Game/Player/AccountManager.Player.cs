/*
 * Keeps the local player, which LoadPlayer reads from the save on this machine, and derives
 * progress from its level states. LocalPlayer stays null until that load has finished. Validation
 * changes the level states in place, so progress counted afterwards reflects the corrections.
 */
using Tilewind.App.Logging;
using Tilewind.Core.Serialization;
using Tilewind.Formats.Messages.Save;
using Tilewind.Player.Saving;

namespace Tilewind.Player;

public sealed partial class AccountManager
{
    public IPlayer? LocalPlayer { get; private set; }

    public bool RemoteProgressSelected => false;

    public void ValidatePlayerState(IPlayer player)
    {
        int previousStage = 1;
        foreach (LevelState level in player.PlayerDO.LevelStates ?? [])
        {
            // A reset level becomes the next one's predecessor, so stages 2, 0, 1, 3 end as 2, 0,
            // 0, 0.
            if (previousStage == 0 && level.Stage > 0)
            {
                QzvDebug.LogError(
                    LogCat.Player,
                    $"Invalid level stage for {level.SourceUid} level, it was completed in out of order");
                level.Stage = 0;
            }

            previousStage = level.Stage;
        }
    }

    public bool TryGetPlayerProgress(IPlayer player, out PlayerProgress progress)
    {
        progress = PlayerProgress.Default;
        if (player.PlayerDO.LevelStates is not { Count: > 0 } levels)
            return false;

        // Removed levels count as passed: stages 3, 1, 0 with 10 removed ids give 12.
        int removed = player.PlayerDO.RemovedLevelStatesIdsList?.Count ?? 0;
        progress = new PlayerProgress(levels.Count(static level => level.Stage > 0) + removed);
        return true;
    }

    /// <summary>No server keeps the game: it stays on this machine.</summary>
    public Task LocalGameSaved(PlayerSavedGame savedGame) => Task.CompletedTask;

    private async Task LoadPlayer(ProtobufSerializer serializer) =>
        LocalPlayer = new Player(await LocalGameSave.LoadAsync(serializer));
}
