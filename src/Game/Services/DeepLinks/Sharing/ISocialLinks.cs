namespace Tilewind.Services.DeepLinks.Sharing;

/// <summary>Makes the links that a player sends to friends.</summary>
public interface ISocialLinks
{
    /// <summary>Calls back with a short invitation link, or with null if none could be made.</summary>
    void GetInviteLink(string sentTime, Action<string?> callback);

    /// <summary>Shares a link that gives a store pack to one friend.</summary>
    /// <remarks>The callback gets true only if the backend knows the link and the player has shared it.</remarks>
    void ShareBuddyGiftLink(
        string sentTime,
        string? packUid,
        string title,
        string message,
        string? senderName,
        string? senderAvatar,
        string? senderCountry,
        Action<bool> callback);
}
