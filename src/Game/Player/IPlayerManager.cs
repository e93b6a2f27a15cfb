namespace Tilewind.Player;

/// <summary>Holds the player who is logged in.</summary>
public partial interface IPlayerManager
{
    /// <summary>Null before the login.</summary>
    IPlayer? Player { get; }

    /// <summary>Null before the login.</summary>
    IInventory? PlayerInventory { get; }

    /// <summary>How much easier or harder levels are for this player while the game means them to be won.</summary>
    float GetOnAimToWinSkillModifier();

    /// <summary>The same while the game means levels to be lost.</summary>
    float GetOnAimToLoseSkillModifier();
}
