using Tilewind.Player.Saving;

namespace Tilewind.Player;

public partial interface IPlayerManager
{
    /// <summary>While it is set, nothing is saved.</summary>
    bool DisableSave { get; set; }

    /// <summary>Saves soon, so that many changes make one save; with <paramref name="force"/> at once.</summary>
    void MarkDirty(bool force);

    /// <summary>The same, and tells whether the game was saved.</summary>
    Task<(bool IsStored, PlayerSavedGame SavedGame)> TryToSave(bool force);
}
