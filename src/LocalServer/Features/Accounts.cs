/*
 * Keeps the human players' accounts in one shared dictionary, keyed by account id, and answers the
 * backend's "Authenticate" operation. An anonymous call only reopens a session for a device that
 * has signed in before; any other call goes through SignIn, which finds or creates the account,
 * checks the password, notes the device and merges the client's profile into the stored one.
 * SignIn then opens a session and lets the features catch up and add to the answer. Secrets are
 * stored and compared only as the output of KeyOf, so look accounts up by hashed key or by account
 * id.
 */
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;
using Tilewind.LocalServer.Channels;
using Tilewind.LocalServer.Players;
using Tilewind.LocalServer.Storage;

namespace Tilewind.LocalServer.Features;

/// <summary>The accounts of human players, their profiles and the sign-in.</summary>
public sealed class Accounts : ServerFeature
{
    /// <summary>
    /// A flag inside the profile map itself. It travels with the name and is kept or replaced
    /// together with it.
    /// </summary>
    private const string ChosenNameKey = "is_display_name_overridden";
    /// <summary>
    /// NoteDevice drops the keys at the front of the list beyond this number. With k1 to k8 stored,
    /// a new k9 leaves k2 to k9; a key that is already listed keeps its place.
    /// </summary>
    private const int MostDevices = 8;

    private static readonly StateKey<Dictionary<string, Account>> s_accounts = new("accounts");

    /// <summary>The user id is as good as the password, and the two platform ids are sign-in tokens.</summary>
    private static readonly string[] s_secretKeys = ["uid", "apple_id", "google_id"];

    private static readonly string[] s_identityKeys = ["name", "display_name", "avatar", ChosenNameKey];

    /// <summary>
    /// Used in two places: StoreProfile keeps the stored values of these keys when the client is
    /// behind, and Wipe removes them. A key added here takes part in both.
    /// </summary>
    private static readonly string[] s_progressKeys =
    [
        "last_unlocked_location_id", "highest_passed_level_id", "new_trophies", "current_level_stage", "help_count",
        "install_date", "first_try_wins", "helps_received", "scenes_completed", "sets_completed", "leagues_won",
    ];

    public IReadOnlyCollection<Account> All => State.Shared(s_accounts).Values;

    /// <summary>
    /// A null id is looked up as an empty one, because a dictionary throws on a null key.
    /// </summary>
    public Account? Find(string? profileId) => State.Shared(s_accounts).GetValueOrDefault(profileId ?? "");

    /// <summary>
    /// Expects the result of KeyOf, not the raw user id, and scans the accounts one by one, since
    /// the dictionary is keyed by account id.
    /// </summary>
    public Account? FindByUserKey(string userKey) => All.FirstOrDefault(account => account.UserKey == userKey);

    /// <summary>Returns the public profile of a human or computer player, or null for an unknown id.</summary>
    public PublicPlayer? Describe(string? profileId)
    {
        // Human accounts are tried first, then the computer players. The team is looked up
        // afterwards by the id that was found, so both kinds get their team's name and icon.
        PublicPlayer? player = Find(profileId) is { } account
            ? new PublicPlayer(account.Id, account.Name, account.Avatar, Summarize(account))
            : World.Population.Find(profileId)?.Describe(World.Now, World.Tables.MainLevelCount);
        return player is not null && Feature<Groups>().FindOf(player.Id) is { } team
            ? player with { Summary = player.Summary with { TeamName = team.Name, TeamIcon = team.Summary.Icon } }
            : player;
    }

    /// <summary>Stores a client's profile map. A name that was only generated never replaces one that the player chose.</summary>
    /// <param name="isBehind">The client's progress is behind the stored one, so the stored counters stay.</param>
    internal static void StoreProfile(Account account, JsonObject map, bool isBehind)
    {
        // Works on a deep copy, so the caller's map stays as it was. Wrapping it in an Account
        // gives access to the same typed Value reader as for the stored profile.
        var incoming = new Account { Profile = (JsonObject)map.DeepClone() };
        // The keys come from the caller's map and not from the copy, because removing entries from
        // an object while enumerating it would throw.
        foreach (string key in map.Select(static entry => entry.Key).Where(IsSecret))
            incoming.Profile.Remove(key);

        // With a stored flag of true and an incoming one of false, the stored name, display name,
        // avatar and flag all stay. If both are true, the incoming name wins.
        bool keepsName = account.Value<bool>(ChosenNameKey) && !incoming.Value<bool>(ChosenNameKey);
        // The incoming map is the base, and only the chosen stored values are put back over it. A
        // stored key outside the two lists therefore disappears when the client no longer sends
        // it.
        foreach ((string key, JsonNode? stored) in account.Profile)
        {
            // The null test covers both a missing key and an explicit JSON null, so a client
            // cannot blank out its name or avatar by leaving it out.
            bool staysForName = s_identityKeys.Contains(key) && (keepsName || incoming.Profile[key] is null);
            // The clone is required: a JsonNode can have only one parent, and this one still
            // belongs to the old profile.
            if (staysForName || (isBehind && s_progressKeys.Contains(key)))
                incoming.Profile[key] = stored?.DeepClone();
        }

        account.Profile = incoming.Profile;
    }

    /// <summary>
    /// The same input must give the same text each time, since the result serves both as a lookup
    /// key and for comparison. Changing the method would cut off the stored user keys, password
    /// hashes and device keys.
    /// </summary>
    internal static string KeyOf(string secret) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(secret)));

    /// <summary>Wipes everything that the player has reached, and the account itself unless it is to be kept.</summary>
    internal void Wipe(Account account, bool keepsAccount)
    {
        // The features are told first, while the player's state and account still exist, so that
        // they can look up what they have to clean up elsewhere.
        foreach (ServerFeature feature in World.Features)
            feature.OnWiping(account);

        // State can be filed under the account id or under the hashed user id, so both are wiped.
        State.Wipe(account.Id);
        State.Wipe(account.UserKey);
        // These counters live in the account's own profile, which the two wipes above address by
        // key only as state. Without this step a kept account would still show its old progress.
        foreach (string key in s_progressKeys)
            account.Profile.Remove(key);

        if (keepsAccount)
            return;

        State.Shared(s_accounts).Remove(account.Id);
        // A kept account has returned before this point, so this method does not end its sessions.
        World.AfterCommit(() => Feature<Sessions>().EndAllOf(account.Id));
    }

    protected internal override void Register(Routes routes) => routes.Operation(
        BackendChannel.AuthenticationService,
        "Authenticate",
        call => call.Text("type") == "Anonymous" ? Reconnect(call) : SignIn(call));

    /// <summary>
    /// Besides the fixed keys, this catches names such as "pushToken", whatever their letter case.
    /// </summary>
    private static bool IsSecret(string key) =>
        s_secretKeys.Contains(key) || key.Contains("token", StringComparison.OrdinalIgnoreCase);

    /// <summary>
    /// Uid is the account id here. SignIn replaces it with the external user id in the answer to
    /// the player.
    /// </summary>
    private static PlayerSummary Summarize(Account account) => new()
    {
        Uid = account.Id,
        LastUnlockedLocationId = account.Value<string>("last_unlocked_location_id"),
        HighestPassedLevelId = account.Value<string>("highest_passed_level_id"),
        Trophies = account.Value<int>("new_trophies"),
        Country = account.Country,
        LastActivityTimestamp = account.LastActivity,
        HelpCount = account.Value<int?>("help_count"),
        InstallDate = account.Value<double?>("install_date"),
        FirstTryWins = account.Value<int?>("first_try_wins"),
        HelpsReceived = account.Value<int?>("helps_received"),
        ScenesCompleted = account.Value<int?>("scenes_completed"),
        SetsCompleted = account.Value<int?>("sets_completed"),
        LeaguesWon = account.Value<int?>("leagues_won"),
    };

    private object Reconnect(ServerCall call)
    {
        Account? account = Find(call.Text("profileId"));
        // An unknown profile id gives null, which is not true, so it is refused with the same
        // reason as an unknown device. Past the check the account cannot be null.
        bool isKnownDevice = account?.DeviceKeys.Contains(KeyOf(call.Text("anonymousId"))) == true;
        Refusal.Unless(isKnownDevice, Reason.NoSession, "This device must sign in again");
        return new { sessionId = Feature<Sessions>().Open(account!, call.Session).Id, profileId = account!.Id };
    }

    private Dictionary<string, object?> SignIn(ServerCall call)
    {
        string userId = call.Text("externalId");
        Account? known = FindByUserKey(KeyOf(userId));
        Refusal.Unless(known is not null || call.Flag("forceCreate"), Reason.MissingRecord, "There is no such account");
        Account account = known ?? Create(userId, call.Text("password"));
        // A newly created account passes, because Create hashed the same id and password. The id
        // in front makes equal passwords hash differently in different accounts.
        Refusal.Unless(
            account.PasswordHash == KeyOf(account.Id + call.Text("password")), Reason.WrongPassword, "The password is wrong");
        // Must come after the password check: a noted device can later reconnect without a
        // password.
        NoteDevice(account, call);

        // A map that names another user id comes from the account that the device is leaving.
        Extra extra = call.Optional<Extra>("extraJson") ?? new Extra(null, null);
        var sent = new Account { Profile = extra.Profile ?? [] };
        // Signing in as "B" with a map whose uid is "A" is a switch: A's profile is not stored in
        // B, and B's saved game is sent back. A map without a uid does not count as a switch.
        bool isSwitch = sent.Value<string>("uid") is { Length: > 0 } mapUserId && mapUserId != userId;
        bool isBehind = Feature<Progress>().IsAhead(account, extra.PlayerProgress?.MaxLevel ?? 0);
        if (!isSwitch && extra.Profile is not null)
            StoreProfile(account, extra.Profile, isBehind);

        Dictionary<string, object?> answer = new()
        {
            ["sessionId"] = Feature<Sessions>().Open(account, call.Session).Id,
            ["profileId"] = account.Id,
            ["server_time"] = World.NowMilliseconds,
            ["createdAt"] = account.CreatedAt,
            ["newUser"] = known is null ? "true" : "false",
            ["countryCode"] = account.Country,
            ["playerName"] = account.Name ?? sent.Name,
            ["pictureUrl"] = account.Avatar ?? sent.Avatar,
            ["GameData"] = isSwitch || isBehind ? Feature<Progress>().SaveOf(account.Id).GameData : null,
            ["summaryFriendData"] = Describe(account.Id)!.Summary with
            {
                Uid = userId,
                ProvidedEmail = account.Value<string>("provided_email"),
            },
        };
        // Two loops, so that every feature has caught up before the first one adds to the answer.
        // Reconnect runs neither.
        foreach (ServerFeature feature in World.Features)
            feature.CatchUp(account.Id);

        foreach (ServerFeature feature in World.Features)
            feature.AddToSignIn(account, answer);

        return answer;
    }

    /// <summary>
    /// The id must exist before the password hash, which includes it. The assignment yields the
    /// stored object itself, so SignIn's later changes reach the dictionary.
    /// </summary>
    private Account Create(string userId, string password)
    {
        string id = World.NewId();
        return State.Shared(s_accounts)[id] = new Account
        {
            Id = id,
            UserKey = KeyOf(userId),
            PasswordHash = KeyOf(id + password),
            CreatedAt = World.NowMilliseconds,
        };
    }

    private void NoteDevice(Account account, ServerCall call)
    {
        // In seconds, while CreatedAt is in milliseconds.
        account.LastActivity = (long)World.Now;
        account.Language = call.Optional<string>("languageCode") ?? account.Language;
        account.Country = call.Optional<string>("countryCode") is { Length: > 0 } country ? country : account.Country;
        if (call.Optional<string>("anonymousId") is { Length: > 0 } anonymousId)
            account.DeviceKeys = [.. account.DeviceKeys.Union([KeyOf(anonymousId)]).TakeLast(MostDevices)];
    }

    private sealed record Extra(JsonObject? Profile, Progress.Reached? PlayerProgress);
}
