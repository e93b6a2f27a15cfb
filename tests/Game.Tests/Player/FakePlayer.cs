using Tilewind.Formats.Messages.Save;
using Tilewind.Player;

namespace Tilewind.Tests.Player;

/// <summary>A player who is logged in, and whoever holds him.</summary>
public class FakePlayer() : Tilewind.Player.Player(new PBPlayer()), IPlayerManager
{
    IPlayer? IPlayerManager.Player => this;

    IInventory? IPlayerManager.PlayerInventory => Inventory;

    /// <summary>Whether each save was forced.</summary>
    public List<bool> Saves { get; } = [];

    public float GetOnAimToWinSkillModifier() => 0.5f;

    public float GetOnAimToLoseSkillModifier() => 0.25f;

    public void MarkDirty(bool force) => Saves.Add(force);
}
