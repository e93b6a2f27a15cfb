using Tilewind.Player.Saving;

namespace Tilewind.Player;

public partial interface IAccountManager
{
    /// <summary>Null until the saved game is loaded.</summary>
    IPlayer? LocalPlayer { get; }

    /// <summary>The game begins anew with what the server has, so that nothing of this machine is saved any more.</summary>
    bool RemoteProgressSelected { get; }

    /// <summary>Takes back levels that were won out of order.</summary>
    void ValidatePlayerState(IPlayer player);

    bool TryGetPlayerProgress(IPlayer player, out PlayerProgress progress);

    /// <summary>Hands the saved game to the server.</summary>
    Task LocalGameSaved(PlayerSavedGame savedGame);
}
