namespace Tilewind.Formats.Messages.Identity;

/// <summary>A user of the identity service.</summary>
/// <param name="UserId">The service's own id of the user.</param>
/// <param name="DisplayName">The game keeps the user id of its account here; empty until it has written it.</param>
/// <param name="ProviderIds">The platforms that are linked, in the order of linking.</param>
/// <param name="Email">Null if no platform has provided one.</param>
/// <param name="PhotoUrl">Null if no platform has provided one.</param>
public sealed record IdentityUser(
    string UserId, string DisplayName, IReadOnlyList<string> ProviderIds, string? Email = null, string? PhotoUrl = null)
{
    public bool IsAnonymous => ProviderIds.Count == 0;
}
