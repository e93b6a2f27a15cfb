/*
 * Flattens a profile into one new dictionary whose keys are partly constants of IPublicProfile and
 * partly literals written here. Values go in as the profile holds them, so a null stays as an
 * entry and its key is still present. The team is the exception: TeamJson turns it into JSON text
 * first, so a reader of the dictionary has to parse that entry separately. Renaming a profile
 * property leaves the keys alone, but the names inside the team text come from the properties
 * listed in TeamJson.
 */
using System.Text.Json;
using Tilewind.Core.Serialization;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Player.Database.Records;

namespace Tilewind.Player.Profiles;

/// <summary>The form in which the backend receives the player's profile.</summary>
internal static class ProfileMap
{
    /// <summary>
    /// A userId that is neither null nor empty wins over the profile's own Uid: with Uid "a",
    /// passing "b" gives "b", while passing "" or null gives "a". A player without a team gets the
    /// text "null" under current_team, not a null value, and ProfileUtils.IsStringValueNull counts
    /// that text as missing.
    /// </summary>
    public static Dictionary<string, object?> Of(Profile profile, string? userId) => new()
    {
        [IPublicProfile.UidKey] = string.IsNullOrEmpty(userId) ? profile.Uid : userId,
        [IPublicProfile.AvatarKey] = profile.Avatar,
        [IPublicProfile.NameKey] = profile.Name,
        [IPublicProfile.DisplayNameKey] = profile.DisplayName,
        [IPublicProfile.LastUnlockedLocationIdKey] = profile.LastUnlockedLocationId,
        [IPublicProfile.HighestPassedLevelIdKey] = profile.HighestPassedLevelId,
        ["new_trophies"] = profile.Trophies,
        ["fb_name"] = profile.FacebookName,
        ["fb_id"] = profile.FacebookId,
        ["email"] = profile.FacebookEmail,
        ["fb_avatar"] = profile.FacebookAvatar,
        ["provided_email"] = profile.ProvidedEmail,
        ["phone_number"] = profile.PhoneNumber,
        ["current_level_stage"] = profile.CurrentLevelStage,
        ["notifications_enabled"] = profile.NotificationsEnabled,
        ["apple_id"] = profile.AppleId,
        ["apple_email"] = profile.AppleEmail,
        ["apple_given_name"] = profile.AppleGivenName,
        ["apple_family_name"] = profile.AppleFamilyName,
        ["google_id"] = profile.GoogleId,
        ["google_email"] = profile.GoogleEmail,
        ["google_display_name"] = profile.GoogleDisplayName,
        ["google_avatar"] = profile.GoogleAvatar,
        ["is_display_name_overridden"] = profile.IsDisplayNameOverriden,
        ["current_team"] = TeamJson(profile.CurrentTeam),
        ["help_count"] = profile.HelpCount,
        ["signed_display_name"] = profile.SignedDisplayName,
        ["signed_avatar"] = profile.SignedAvatar,
        ["signed_email"] = profile.SignedEmail,
        ["admin_sdb_enabled"] = profile.SdbEnabled,
        ["challenges_enabled"] = profile.ChallengesEnabled,
        ["install_date"] = profile.InstallDate,
        ["first_try_wins"] = profile.FirstTryWins,
        ["helps_received"] = profile.HelpsReceived,
        ["scenes_completed"] = profile.ScenesCompleted,
        ["sets_completed"] = profile.SetsCompleted,
        ["leagues_won"] = profile.LeaguesWon,
        ["is_bot"] = profile.IsBot,
    };

    /// <summary>Members are written as their stored records, whose properties have the order that the backend expects.</summary>
    private static string TeamJson(TeamData? team) => team is null ? "null" : JsonSerializer.Serialize(new
    {
        team.TeamUid,
        team.Name,
        team.Description,
        team.Icon,
        new TeamDataModel(team).Members,
        team.TeamType,
        team.Score,
        team.Activity,
        team.JoinedAt,
        team.Country,
        team.RequiredLevel,
    }, GameJson.Options);
}
