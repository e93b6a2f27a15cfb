using System.Text.Json;
using System.Text.Json.Nodes;
using Tilewind.Backend.BrainCloud;
using Tilewind.Backend.Records.Entities;
using Tilewind.Backend.Records.Players;
using Tilewind.Backend.Records.Trivia;
using Tilewind.Core.Serialization;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Formats.Messages.Save;
using Tilewind.Player;

namespace Tilewind.Meta.Trivia.Challenges;

/// <summary>Converts between the forms in which the backend, the save and a team describe another player.</summary>
public static class ChallengePlayers
{
    private const string DefaultCountry = "US";

    extension(BCChallengeData challenge)
    {
        public string OpponentId => challenge.Opponent?.UserId ?? "";
    }

    extension(BCPlayerProfileData? profile)
    {
        public string Country => profile?.SummaryFriendData?.Country is { Length: > 0 } country ? country : DefaultCountry;

        public int Trophies => profile?.SummaryFriendData?.Trophies ?? 0;
    }

    public static PBFriendData ToFriendData(this BCPlayerProfileData profile) => new()
    {
        UserId = profile.UserId,
        UserName = profile.UserName,
        AvatarUrl = profile.AvatarUrl,
        Country = profile.Country,
        Trophies = profile.Trophies,
    };

    public static BCPlayerProfileData ToProfile(this PBFriendData friend) =>
        MakeProfile(friend.UserId, friend.UserName, friend.AvatarUrl, friend.Country, friend.Trophies);

    public static BCPlayerProfileData ToProfile(this TeamMemberData member) =>
        MakeProfile(member.Uid, member.Name, member.Avatar, member.Country, member.Trophies);

    /// <summary>Returns the player of a favourite or a suggestion; null if its data is unreadable or names nobody.</summary>
    public static BCPlayerProfileData? ReadProfile(this BCEntity entity) =>
        entity.Data is JsonObject data
        && JsonConvertExtensions.TryDeserializeObject<BCPlayerProfileData>(data.ToJsonString()) is { UserId.Length: > 0 } profile
            ? profile
            : null;

    /// <summary>Returns the members of the player's team, the player included; none without a team.</summary>
    public static IEnumerable<BCPlayerProfileData> GetTeamProfiles(this IAccountManager account) =>
        account.IsInTeam ? account.Profile.CurrentTeam?.Members?.Select(ToProfile) ?? [] : [];

    /// <summary>Stores a player on the backend as a private entity, and reports the entity's id.</summary>
    public static void CreatePlayerEntity(
        this BrainCloudManager backend, BCEntityTypes type, PBFriendData player, Action<string> success, Action failure) =>
        backend.CreateEntity<BCCreateEntityResponse>(
            type, JsonSerializer.Serialize(player.ToProfile()), null, reply => success(reply.Data?.EntityId ?? ""), failure);

    private static BCPlayerProfileData MakeProfile(
        string? id, string? name, string? avatar, string? country, int trophies) => new()
    {
        UserId = id,
        UserName = name,
        AvatarUrl = avatar,
        SummaryFriendData = new BCSummaryFriendData { Uid = id, Country = country, Trophies = trophies },
    };
}
