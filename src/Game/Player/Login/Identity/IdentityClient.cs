/*
 * Sends each operation as a JSON POST; a failed request, an unreadable answer and an answer
 * without a user all end in an IdentityException. Operations on the current user go through
 * RequestAsync, which adds the session token and keeps the answer. SignInAsync and the rename of
 * another session go through RequireUserAsync, which only returns the answer. Keep is where the
 * session in memory and the file change together.
 */
using System.Text.Json;
using Engine.Web;
using Tilewind.App.Constants;
using Tilewind.Formats.Messages.Identity;

namespace Tilewind.Player.Login.Identity;

/// <summary>Speaks to the identity service of our own server, and keeps the current user in a file beside the save.</summary>
public sealed class IdentityClient : IIdentityService
{
    public const string FileName = "IdentityUser.json";

    private const double TimeoutSeconds = 15;

    private readonly PrivateJsonFile<IdentityReply> _file = new(FileName);

    /// <summary>The last successful answer; null while nobody is signed in.</summary>
    private IdentityReply? _session;

    /// <summary>Counts sign-ins and sign-outs, so that a late answer cannot bring back an earlier user.</summary>
    private int _userChangeCount;

    public IdentityClient()
    {
        // Restores the user of the last run, so CurrentUser is known before any request.
        _session = _file.Read();
    }

    public IdentityUser? CurrentUser => _session?.User;

    public Task ReloadAsync() => RequestAsync(new IdentityRequest(IdentityOperation.Reload));

    public Task SignInAnonymouslyAsync() => RequestAsync(new IdentityRequest(IdentityOperation.SignInAnonymously));

    public Task UpdateDisplayNameAsync(string displayName) =>
        RequestAsync(new IdentityRequest(IdentityOperation.UpdateDisplayName) { DisplayName = displayName });

    public Task LinkAsync(IdentityCredential credential) =>
        RequestAsync(new IdentityRequest(IdentityOperation.Link) { Credential = credential });

    public Task<IdentityReply> SignInAsync(IdentityCredential credential) =>
        RequireUserAsync(new IdentityRequest(IdentityOperation.SignIn) { Credential = credential });

    /// <summary>
    /// Carries the given session's token, so the rename applies to that session's user and not to
    /// the current one.
    /// </summary>
    public Task<IdentityReply> UpdateDisplayNameAsync(IdentityReply session, string displayName) =>
        RequireUserAsync(new IdentityRequest(IdentityOperation.UpdateDisplayName)
        {
            SessionToken = session.SessionToken,
            DisplayName = displayName,
        });

    public void SwitchTo(IdentityReply session) => Keep(session);

    public void SignOut() => Keep(null);

    private static async Task<IdentityReply> RequireUserAsync(IdentityRequest request)
    {
        IdentityReply reply = await SendAsync(request);
        return reply.User is null ? throw Refused(reply) : reply;
    }

    private static async Task<IdentityReply> SendAsync(IdentityRequest request)
    {
        string address = new Uri(new Uri(GameConstants.BrainCloudServerUrl), IdentityRequest.Path).ToString();
        byte[] body = JsonSerializer.SerializeToUtf8Bytes(request);
        using var web = new WebRequest(address, "POST") { Body = body, TimeoutSeconds = TimeoutSeconds };
        if (await web.WithHeader("Content-Type", "application/json").Send() != WebResult.Success)
            throw new IdentityException(IdentityErrorCodes.NetworkRequestFailed, $"The request failed: {web.Error}");

        try
        {
            // A body that is the JSON literal null gives no object; throwing here treats it like
            // malformed JSON.
            return JsonSerializer.Deserialize<IdentityReply>(web.Data) ?? throw new JsonException();
        }
        catch (JsonException)
        {
            throw new IdentityException(IdentityErrorCodes.NetworkRequestFailed, "The answer cannot be read.");
        }
    }

    private static IdentityException Refused(IdentityReply reply) =>
        new(reply.ErrorCode, reply.ErrorMessage ?? "The answer names no user.");

    private async Task RequestAsync(IdentityRequest request)
    {
        int userChangeCount = _userChangeCount;
        IdentityReply reply = await SendAsync(request with { SessionToken = _session?.SessionToken });
        // If the player signs out while a reload is under way, the count goes from 3 to 4, and the
        // late answer is not kept.
        bool isCurrent = userChangeCount == _userChangeCount;
        // UserNotFound signs the user out; after another refusal the stored session stays.
        if (isCurrent && (reply.User is not null || reply.ErrorCode == IdentityErrorCodes.UserNotFound))
            Keep(reply.User is null ? null : reply);

        if (reply.User is null)
            throw Refused(reply);
    }

    private void Keep(IdentityReply? session)
    {
        // A new answer for the same user, as after a rename, does not count, so parallel requests
        // do not discard each other's answers. A sign-out counts even when nobody is signed in,
        // which stops a pending anonymous sign-in from taking effect.
        if (session?.User?.UserId != CurrentUser?.UserId || session is null)
            _userChangeCount++;

        _session = session;
        if (session is null)
            _file.Delete();
        else
            _file.Write(session);
    }
}
