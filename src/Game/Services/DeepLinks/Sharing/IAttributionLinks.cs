namespace Tilewind.Services.DeepLinks.Sharing;

/// <summary>Creates and resolves the attribution service's short links.</summary>
public interface IAttributionLinks
{
    /// <summary>Receives the pass-through parameters of each short link that opens the game, as JSON.</summary>
    Action<string?>? LinkHandler { get; set; }

    /// <summary>Calls back with the short link or null, and with an error or null.</summary>
    void CreateReferrerShortLink(
        string baseLink,
        string referrerName,
        string referrerId,
        IReadOnlyDictionary<string, string> passthrough,
        Action<string?, string?> completion);
}
