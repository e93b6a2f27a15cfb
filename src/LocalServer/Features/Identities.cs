/*
 * Answer is the single entry point. Both kinds of sign-in end in OpenSession, which issues a new
 * session token, while the other operations find their user by the token that the request carries
 * and return that same token. An anonymous sign-in creates a user each time, but a sign-in with a
 * credential creates one only if no user has that link yet. Users, links and session hashes live
 * in one shared list, which is searched from the start for each lookup.
 */
using System.Security.Cryptography;
using Tilewind.Formats.Messages.Identity;
using Tilewind.LocalServer.Storage;

namespace Tilewind.LocalServer.Features;

/// <summary>The users of the identity service, and the platform accounts that are linked to them.</summary>
/// <remarks>
/// No platform can be asked, so a platform account is known by its token alone. Tokens are stored only as hashes.
/// </remarks>
public sealed class Identities : ServerFeature
{
    /// <summary>
    /// Counted in hex digits, so a token has 24 random bytes.
    /// </summary>
    private const int TokenLength = 48;
    private const int MostSessions = 8;

    private static readonly StateKey<List<User>> s_users = new("identities");

    private List<User> Users => State.Shared(s_users);

    /// <exception cref="Refusal">Its reason is one of <see cref="IdentityErrorCodes"/>.</exception>
    internal IdentityReply Answer(IdentityRequest request)
    {
        if (request.Operation == IdentityOperation.SignInAnonymously)
            return OpenSession(Create());

        if (request.Operation == IdentityOperation.SignIn)
        {
            Link link = LinkOf(request.Credential);
            return OpenSession(FindOwner(link) ?? Create(link));
        }

        // Only hashes are stored, so the token is hashed in the same way before the search.
        string sessionKey = Accounts.KeyOf(request.SessionToken ?? "");
        User user = Users.Find(known => known.SessionKeys.Contains(sessionKey))
            ?? throw new Refusal(IdentityErrorCodes.UserNotFound, "There is no such user");
        if (request.Operation == IdentityOperation.UpdateDisplayName)
            user.DisplayName = request.DisplayName ?? "";
        else if (request.Operation == IdentityOperation.Link)
            AddLink(user, LinkOf(request.Credential));

        // An operation that is none of the above changes nothing and just returns the user.
        return Describe(user, request.SessionToken);
    }

    /// <summary>
    /// The ID token is preferred, and the access token is used only without one. The link keeps the
    /// hash of whichever was taken.
    /// </summary>
    private static Link LinkOf(IdentityCredential? credential) => credential is { IsValid: true }
        ? new Link(credential.ProviderId, Accounts.KeyOf(credential.IdToken ?? credential.AccessToken!))
        : throw new Refusal(IdentityErrorCodes.InvalidCredential, "The credential has no token");

    private static IdentityReply OpenSession(User user)
    {
        string token = RandomNumberGenerator.GetHexString(TokenLength, lowercase: true);
        // The newest session is last, so a ninth sign-in drops the hash of the oldest, whose token
        // then finds no user.
        user.SessionKeys = [.. user.SessionKeys.Append(Accounts.KeyOf(token)).TakeLast(MostSessions)];
        return Describe(user, token);
    }

    private static IdentityReply Describe(User user, string? sessionToken) => new()
    {
        User = new IdentityUser(user.Id, user.DisplayName, user.Links.ConvertAll(static link => link.ProviderId)),
        SessionToken = sessionToken,
    };

    /// <summary>
    /// Links are records and compare by value, so the platform and the account key must both match.
    /// </summary>
    private User? FindOwner(Link link) => Users.Find(user => user.Links.Contains(link));

    private User Create(params Link[] links)
    {
        // The number relies on users never being removed from the list: after three users the next
        // is identity-4, and removing one would let an id occur twice.
        var user = new User { Id = $"identity-{Users.Count + 1}", Links = [.. links] };
        Users.Add(user);
        return user;
    }

    /// <summary>Linking the same account again changes nothing, so a request whose answer was lost can be repeated.</summary>
    private void AddLink(User user, Link link)
    {
        User? owner = FindOwner(link);
        if (owner == user)
            return;

        Refusal.Unless(owner is null, IdentityErrorCodes.CredentialAlreadyInUse, "The account is linked to another user");
        // A user has at most one link per platform. Both checks come before the change, so a
        // refused link leaves the user as it was.
        Refusal.Unless(
            !user.Links.Exists(known => known.ProviderId == link.ProviderId),
            IdentityErrorCodes.ProviderAlreadyLinked,
            "The user has another account of this platform");
        user.Links.Add(link);
    }

    private sealed record Link(string ProviderId, string AccountKey);

    private sealed class User
    {
        public string Id { get; set; } = "";

        public string DisplayName { get; set; } = "";

        public List<Link> Links { get; set; } = [];

        public List<string> SessionKeys { get; set; } = [];
    }
}
