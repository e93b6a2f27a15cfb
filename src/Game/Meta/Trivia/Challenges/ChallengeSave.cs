using Tilewind.Player;

namespace Tilewind.Meta.Trivia.Challenges;

/// <summary>Reaches the saved state of the challenges through the current player, whom a sign-in may replace.</summary>
public sealed class ChallengeSave(IPlayerManager playerManager)
{
    public bool HasPlayer => playerManager.Player is not null;

    public IPlayer Player => playerManager.Player!;

    public ChallengeTriviaStateProxy State => Player.ChallengeTriviaStateProxy;

    public void Save() => playerManager.MarkDirty(force: false);

    /// <summary>Returns whether the game was stored.</summary>
    public async Task<bool> TryToSaveNow() => (await playerManager.TryToSave(force: true)).IsStored;

    public void SaveIf(bool hasChanged)
    {
        if (hasChanged)
            Save();
    }
}
