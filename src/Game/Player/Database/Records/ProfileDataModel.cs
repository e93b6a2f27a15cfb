/*
 * Keeps the player's profile as one flat record with the team embedded in it. A record starts from
 * a user id and name, from a profile dictionary through SetData, or empty when RecordCodec decodes
 * a stored one. SetData reads the dictionary key by key with the ProfileUtils helpers, parses the
 * team from JSON and leaves the trophy counts to SetTrophies, which can also be called alone.
 * Property names are the field names in the database file, so renaming one drops its stored value.
 * Changes to an attached record are stored only when made through LocalDatabase.Update.
 */
using System.Globalization;
using System.Text.Json;
using Tilewind.App.Platform;
using Tilewind.Core.Serialization;
using Tilewind.Formats.Messages.Rpc;
using static Tilewind.Player.Profiles.ProfileUtils;

namespace Tilewind.Player.Database.Records;

/// <summary>The stored form of the player's <see cref="Profile"/>. The database holds one.</summary>
public sealed class ProfileDataModel
{
    /// <summary>
    /// RecordCodec needs this constructor for decoding. It leaves the team null, unlike the other
    /// two.
    /// </summary>
    public ProfileDataModel()
    {
    }

    /// <summary>Makes the record of a new player.</summary>
    public ProfileDataModel(string userId, string displayName)
    {
        Uid = userId;
        DisplayName = displayName;
        // A new player gets an empty team record rather than null, which means no team.
        TeamDataModel = new TeamDataModel();
    }

    /// <inheritdoc cref="SetData"/>
    public ProfileDataModel(IReadOnlyDictionary<string, object?> profile)
    {
        SetData(profile);
    }

    public string? Uid { get; set; }

    public string? Avatar { get; set; }

    public string? FacebookAvatar { get; set; }

    public string? Name { get; set; }

    public string? DisplayName { get; set; }

    public string? Country { get; set; }

    public string? LastUnlockedLocationId { get; set; }

    public string? HighestPassedLevelId { get; set; }

    public long LastActiveTimeStamp { get; set; }

    /// <summary>
    /// Null if the record was made empty and no team was set or stored, so readers must allow for
    /// both null and a team without a TeamUid.
    /// </summary>
    public TeamDataModel? TeamDataModel { get; set; }

    /// <summary>
    /// The spelling is part of the file format, because the value is stored under this name. The
    /// dictionary key in SetData is spelled differently.
    /// </summary>
    public bool IsDisplayNameOverriden { get; set; }

    public string? FacebookName { get; set; }

    public string? FacebookId { get; set; }

    public string? FacebookEmail { get; set; }

    public string? ProvidedEmail { get; set; }

    /// <summary>An identity token: never log it.</summary>
    [Secret]
    public string? AppleId { get; set; }

    public string? AppleGivenName { get; set; }

    public string? AppleFamilyName { get; set; }

    public string? AppleEmail { get; set; }

    /// <summary>An identity token: never log it.</summary>
    [Secret]
    public string? GoogleId { get; set; }

    public string? GoogleEmail { get; set; }

    public string? GoogleDisplayName { get; set; }

    public string? GoogleAvatar { get; set; }

    public string? PhoneNumber { get; set; }

    public int CurrentLevelStage { get; set; }

    public bool NotificationsEnabled { get; set; }

    public int HelpCount { get; set; }

    public string? SignedDisplayName { get; set; }

    public string? SignedAvatar { get; set; }

    public string? SignedEmail { get; set; }

    /// <summary>
    /// SetData does not touch this, so it keeps its value when a profile dictionary is applied.
    /// </summary>
    public bool SdbEnabled { get; set; }

    public bool ChallengesEnabled { get; set; }

    /// <summary>Imported from the legacy profile file; the game does not read it.</summary>
    public int OldTrophies { get; set; }

    public int Trophies { get; set; }

    /// <summary>
    /// Stored as a 64-bit integer like the other whole numbers; a stored value above 255 makes
    /// decoding the profile throw. SetData leaves it unchanged.
    /// </summary>
    public byte DetailedAnalyticsState { get; set; }

    public double? InstallDate { get; set; }

    /// <summary>
    /// Null in this and the other optional counts means that the profile did not give the number,
    /// which differs from a known 0. The database keeps that difference.
    /// </summary>
    public int? FirstTryWins { get; set; }

    public int? HelpsReceived { get; set; }

    public int? ScenesCompleted { get; set; }

    public int? SetsCompleted { get; set; }

    public int? LeaguesWon { get; set; }

    public bool? IsBot { get; set; }

    /// <summary>
    /// SetData fills neither this nor CurrentLevelId.
    /// </summary>
    public string? LastLevelPassedId { get; set; }

    public string? CurrentLevelId { get; set; }

    /// <summary>Fills the record from a profile dictionary, as the legacy profile file holds one.</summary>
    /// <exception cref="FormatException">A text is no number where one is needed.</exception>
    /// <exception cref="OverflowException">A number is out of range.</exception>
    /// <exception cref="InvalidCastException">A list or an object stands in the place of a number or flag.</exception>
    /// <exception cref="JsonException">The team is no team message.</exception>
    public void SetData(IReadOnlyDictionary<string, object?> profile)
    {
        // Properties are assigned one after another, so an exception leaves those before it
        // already changed. Run on an attached record inside LocalDatabase.Update, such a failure
        // is rolled back as a whole.
        Name = Text("name");
        Uid = Text("uid");
        Avatar = Text("avatar");
        DisplayName = Text("display_name");
        LastUnlockedLocationId = TextOr("last_unlocked_location_id", DefaultLocation);
        HighestPassedLevelId = TextOr("highest_passed_level_id", DefaultLevel);
        // The device's country code is fetched even when the profile has a country, because
        // arguments are evaluated before the call.
        Country = TextOr("country", PlatformUtil.GetCurrentCountryCode());
        FacebookName = Text("fb_name");
        FacebookAvatar = Text("fb_avatar");
        FacebookId = Text("fb_id");
        // The plain "email" key belongs to the Facebook account; the address that goes into
        // ProvidedEmail has a key of its own.
        FacebookEmail = Text("email");
        ProvidedEmail = Text("provided_email");
        PhoneNumber = Text("phone_number");
        CurrentLevelStage = GetConvertToInt(profile, "current_level_stage");
        AppleId = Text("apple_id");
        AppleEmail = Text("apple_email");
        AppleGivenName = Text("apple_given_name");
        AppleFamilyName = Text("apple_family_name");
        GoogleId = Text("google_id");
        GoogleEmail = Text("google_email");
        GoogleDisplayName = Text("google_display_name");
        GoogleAvatar = Text("google_avatar");
        IsDisplayNameOverriden = GetConvertToBool(profile, "is_display_name_overridden");
        NotificationsEnabled = GetConvertToBool(profile, "notifications_enabled");
        // The team arrives as JSON text. A fresh record replaces the old one, so no members of a
        // former team remain.
        TeamDataModel = new TeamDataModel(ReadTeam(Text("current_team")));
        HelpCount = GetConvertToInt(profile, "help_count");
        SignedDisplayName = Text("signed_display_name");
        SignedAvatar = Text("signed_avatar");
        SignedEmail = Text("signed_email");
        // The time is read as a double and loses its fraction: 1700000000.9 becomes 1700000000.
        // Without checked, a value beyond the range of long would give a meaningless number
        // instead of an OverflowException.
        LastActiveTimeStamp = checked((long)GetConvertToDouble(profile, "last_action_time"));
        ChallengesEnabled = GetConvertToBool(profile, "challenges_enabled");
        // The key is tested first, so that a missing date stays null and is not converted to a
        // number.
        InstallDate = profile.ContainsKey("install_date") ? GetConvertToDouble(profile, "install_date") : null;
        FirstTryWins = OptionalCount("first_try_wins");
        HelpsReceived = OptionalCount("helps_received");
        ScenesCompleted = OptionalCount("scenes_completed");
        SetsCompleted = OptionalCount("sets_completed");
        LeaguesWon = OptionalCount("leagues_won");
        // Unlike the optional counts, this gets true or false and not null, even though the
        // property is nullable.
        IsBot = GetConvertToBool(profile, "is_bot");
        SetTrophies(profile);

        string Text(string key) => GetConvertToString(profile, key);
        string TextOr(string key, string fallback) => IsStringValueNull(profile, key) ? fallback : Text(key);
        int? OptionalCount(string key) => profile.ContainsKey(key) ? GetConvertToInt(profile, key) : null;
    }

    /// <summary>
    /// Takes trophy counts given as texts or 32-bit integers; a value of any other kind leaves its count as it is.
    /// </summary>
    public void SetTrophies(IReadOnlyDictionary<string, object?> profile)
    {
        // A missing key and a null value both give 0. Text that is no 32-bit integer also counts
        // as 0 here: "12" gives 12, while "abc" and "3000000000" give 0.
        OldTrophies = profile.GetValueOrDefault("trophies") switch
        {
            null => 0,
            string text => int.TryParse(text, CultureInfo.InvariantCulture, out int parsed) ? parsed : 0,
            int count => count,
            _ => OldTrophies,
        };
        // The current count is stricter than the old one: text such as "abc" throws a
        // FormatException and "3000000000" an OverflowException. OldTrophies has been assigned by
        // then. A long or double leaves the count unchanged.
        Trophies = profile.GetValueOrDefault("new_trophies") switch
        {
            null => 0,
            string text => int.Parse(text, CultureInfo.InvariantCulture),
            int count => count,
            _ => Trophies,
        };
    }

    /// <summary>
    /// Both empty text and the JSON literal null give null, which the TeamDataModel constructor
    /// turns into an empty record.
    /// </summary>
    private static TeamData? ReadTeam(string json) =>
        json.Length == 0 ? null : JsonSerializer.Deserialize<TeamData>(json, GameJson.Options);
}
