namespace Tilewind.Meta.Social;

/// <summary>The way to the player's team.</summary>
public interface ISocialManager
{
    bool IsSocialUnlocked { get; }

    /// <summary>The action runs when the player comes back.</summary>
    void ShowSocialModal(Action? onHide = null, bool fromTeamEvent = false);

    void HideSocialModal();

    /// <summary>Whether another player is in the player's team.</summary>
    bool IsTeamMate(string? uid);
}
