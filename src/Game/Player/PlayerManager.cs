namespace Tilewind.Player;

/// <summary>Knows no player until one is loaded.</summary>
public sealed partial class PlayerManager : IPlayerManager
{
    public IPlayer? Player => null;

    public IInventory? PlayerInventory => null;

    public void MarkDirty(bool force)
    {
        // There is no player to save.
    }

    public float GetOnAimToWinSkillModifier() => 0;

    public float GetOnAimToLoseSkillModifier() => 0;
}
