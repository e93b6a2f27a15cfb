/*
 * Holds one player's public data and keeps track of whether it has changed. Values come in from a
 * dictionary, from a team member's record or through the setters, and go out again through
 * Serialize. Every route in uses the setters, so loading a profile also leaves IsDirty true until
 * a caller clears it. The activity time is turned into a localized "last seen" text by comparing
 * it with the game's clock.
 */
using Tilewind.App.Platform;
using Tilewind.Content;
using Tilewind.Core;
using Tilewind.Core.Time;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Player.Profiles;
using Tilewind.Ui.Localization;

namespace Tilewind.Meta.Social.Profiles;

/// <summary>What other players see of a player. Changing it makes it dirty.</summary>
public sealed class UserPublicProfile : IPublicProfile
{
    private const int Day = Util.SECONDS_IN_A_DAY;

    public UserPublicProfile(IReadOnlyDictionary<string, object?>? profile = null)
    {
        if (profile is not null)
            Deserialize(profile);
    }

    /// <summary>
    /// Only these four values are taken from the member; the location, level and activity time keep
    /// their defaults.
    /// </summary>
    public UserPublicProfile(TeamMemberData member) =>
        (Uid, Avatar, Name, Country) = (member.Uid ?? "", member.Avatar, member.Name, member.Country);

    public bool IsDirty { get; set; }

    /// <summary>
    /// Marks the profile dirty on each assignment, even when the same value is written again.
    /// </summary>
    public string Uid { get; set => (field, IsDirty) = (value, true); } = "";

    public string? Avatar { get; set => (field, IsDirty) = (value, true); }

    public string? Name { get; set => (field, IsDirty) = (value, true); }

    public string? DisplayName { get; set => (field, IsDirty) = (value, true); }

    public string? Country { get; set => (field, IsDirty) = (value, true); }

    /// <summary>
    /// The right side is evaluated before either assignment, so field still holds the old value in
    /// the comparison. Writing an equal value leaves IsDirty as it was, and an earlier change stays
    /// marked.
    /// </summary>
    public string? LastUnlockedLocationId { get; set => (field, IsDirty) = (value, IsDirty || field != value); }

    public string? HighestPassedLevelId { get; set => (field, IsDirty) = (value, IsDirty || field != value); }

    /// <summary>Unix seconds.</summary>
    public long LastActiveTimeStamp { get; set => (field, IsDirty) = (value, IsDirty || field != value); }

    /// <summary>Also replaces an avatar that the player has not chosen.</summary>
    public string? FacebookAvatar
    {
        get;
        set
        {
            // Storing the address does not touch IsDirty by itself; the profile becomes dirty here
            // only when the setter of Avatar runs.
            field = value;
            if (!string.IsNullOrEmpty(value) && (string.IsNullOrEmpty(Avatar) || GenericResourceProvider.IsDefaultAvatar(Avatar)))
                Avatar = value;
        }
    }

    /// <summary>
    /// The first matching arm wins, so each limit belongs to the nearer status: 60 gives online and
    /// 61 gives today. The spans are rolling lengths of time, not calendar days, and a negative
    /// difference counts as online.
    /// </summary>
    public static string GetLocalizationKeyForLastActiveStatus(long seconds) => seconds switch
    {
        <= 60 => "SOCIAL_ACTIVE_STATUS_ONLINE",
        <= Day => "SOCIAL_ACTIVE_STATUS_SEEN_TODAY",
        <= 2 * Day => "SOCIAL_ACTIVE_STATUS_SEEN_YESTERDAY",
        <= 7 * Day => "SOCIAL_ACTIVE_STATUS_SEEN_THIS_WEEK",
        <= 28 * Day => "SOCIAL_ACTIVE_STATUS_SEEN_WEEKS_AGO",
        _ => "SOCIAL_ACTIVE_STATUS_SEEN_A_WHILE_AGO",
    };

    public string? GetLastSeenStatusText(TimeManager time) =>
        LocalizationManager.GetLocalizedText(
            GetLocalizationKeyForLastActiveStatus((long)(time.CurrentTimeStamp() - LastActiveTimeStamp)));

    public void Deserialize(IReadOnlyDictionary<string, object?> profile)
    {
        Name = Text(IPublicProfile.NameKey);
        Uid = Text(IPublicProfile.UidKey);
        Avatar = Text(IPublicProfile.AvatarKey);
        DisplayName = Text(IPublicProfile.DisplayNameKey);
        // A missing location or level falls back to the default one, so neither is null after
        // loading.
        LastUnlockedLocationId = Optional(IPublicProfile.LastUnlockedLocationIdKey) ?? ProfileUtils.DefaultLocation;
        HighestPassedLevelId = Optional(IPublicProfile.HighestPassedLevelIdKey) ?? ProfileUtils.DefaultLevel;
        // Without a stored country, the one reported by this device is used.
        Country = Optional(IPublicProfile.CountryKey) ?? PlatformUtil.GetCurrentCountryCode();
        // The cast drops any fraction of a second.
        LastActiveTimeStamp = (long)ProfileUtils.GetConvertToDouble(profile, IPublicProfile.LastActionTimeKey);

        string Text(string key) => ProfileUtils.GetConvertToString(profile, key);

        string? Optional(string key) => ProfileUtils.IsStringValueNull(profile, key) ? null : Text(key);
    }

    /// <summary>The country and the time of the last action are the server's to know.</summary>
    /// <param name="userId">Not used: the profile always writes its own id.</param>
    public Dictionary<string, object?> Serialize(string? userId = null) => new()
    {
        [IPublicProfile.UidKey] = Uid,
        [IPublicProfile.AvatarKey] = Avatar,
        [IPublicProfile.NameKey] = Name,
        [IPublicProfile.DisplayNameKey] = DisplayName,
        [IPublicProfile.LastUnlockedLocationIdKey] = LastUnlockedLocationId,
        [IPublicProfile.HighestPassedLevelIdKey] = HighestPassedLevelId,
    };

    public override string ToString() =>
        $"dirty: {IsDirty}\nuid: {Uid}\navatar: {Avatar}\nname: {Name}\ndisplay_name: {DisplayName}\n"
        + $"lastUnlockedLocationId: {LastUnlockedLocationId}\nhighestPassedLevelId: {HighestPassedLevelId}\n"
        + $"country: {Country}\nlastActiveTimestamp: {LastActiveTimeStamp}\n";
}
