using Tilewind.Match3.Model;

namespace Tilewind.Player;

/// <summary>Holds the player, and saves what has changed.</summary>
public partial interface IPlayerManager
{
    /// <summary>Null before the saved game is loaded.</summary>
    IPlayer? Player { get; }

    /// <summary>Null before the saved game is loaded.</summary>
    IInventory? PlayerInventory { get; }

    /// <summary>The level that is played.</summary>
    ILevel? CurrentLevel { get; }

    int StarCount { get; }

    void SetCurrentLevel(ILevel? level);

    void AddStar(int amount);

    void SpendStar(int amount);
}
