namespace Tilewind.Player;

/// <summary>What the player owns and has chosen for the next level.</summary>
public partial interface IInventory
{
    /// <summary>The boosters that the next level starts with, by their ids.</summary>
    IReadOnlyList<string> EquippedAutoBoosters { get; }

    /// <summary>One more of them as a gift, or null.</summary>
    string? BonusBooster { get; }
}
