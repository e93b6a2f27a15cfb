using Tilewind.Formats.Messages.Save;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Ui.Modals;

namespace Tilewind.Tests.Player;

/// <summary>A player who is logged in, and whoever holds him.</summary>
public class FakePlayer : IPlayerManager, IPlayer
{
    IPlayer? IPlayerManager.Player => this;

    public IInventory? PlayerInventory { get; set; }

    public PBPlayer PlayerDO { get; } = new();

    public int AssistUidAfterIapLevels { get; set; }

    public int WinRateAfterIapLevels { get; set; }

    public int WinAfterIapLevels { get; set; }

    public string? CurrentEpisodeScene { get; set; }

    public IReadOnlyList<string> OpenedEpisodeScenes { get; set; } = [];

    public bool IsPayer { get; set; }

    public bool IsWhale { get; set; }

    /// <summary>Whether each save was forced.</summary>
    public List<bool> Saves { get; } = [];

    public List<ModalsType> VisitedModals { get; } = [];

    public float GetOnAimToWinSkillModifier() => 0.5f;

    public float GetOnAimToLoseSkillModifier() => 0.25f;

    public void MarkDirty(bool force) => Saves.Add(force);

    public void MarkAsVisited(ModalsType modalType) => VisitedModals.Add(modalType);
}
