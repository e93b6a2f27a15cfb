namespace Tilewind.Player.Profiles;

/// <summary>The part of a profile that other players see.</summary>
public interface IPublicProfile
{
    const string UidKey = "uid";
    const string AvatarKey = "avatar";
    const string NameKey = "name";
    const string DisplayNameKey = "display_name";
    const string LastUnlockedLocationIdKey = "last_unlocked_location_id";
    const string HighestPassedLevelIdKey = "highest_passed_level_id";
    const string CountryKey = "country";
    const string LastActionTimeKey = "last_action_time";

    /// <summary>True when the profile changed since its owner last cleared the flag.</summary>
    bool IsDirty { get; set; }

    string Uid { get; set; }

    /// <summary>The name of a built-in avatar, or the address of a picture.</summary>
    string? Avatar { get; set; }

    string? FacebookAvatar { get; set; }

    string? Name { get; set; }

    string? DisplayName { get; set; }

    /// <summary>A country code.</summary>
    string? Country { get; set; }

    string? LastUnlockedLocationId { get; set; }

    string? HighestPassedLevelId { get; set; }

    /// <summary>In Unix seconds.</summary>
    long LastActiveTimeStamp { get; set; }

    /// <summary>Returns the profile dictionary.</summary>
    /// <param name="userId">Stands under "uid" in place of the profile's own id, unless it is null or empty.</param>
    Dictionary<string, object?> Serialize(string? userId = null);
}
