namespace Tilewind.Player;

public partial interface IPlayerManager
{
    /// <summary>Saves what has changed; with <paramref name="force"/> the player is saved in any case.</summary>
    void MarkDirty(bool force);
}
