/*
 * Requests leaderboards chosen by type and category, and can print the weekly part of the reply
 * for diagnosis. Parse fills the request, while ToSpecialString reads the reply, so its weekly
 * lines are useful only after the message has been replaced.
 */
using System.Text;
using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Backend.Rpc.Social;

/// <summary>Fetches the all-time and weekly leaderboards.</summary>
public sealed class GetLeaderboardsCommand : RpcCommand<GetLeaderboards>
{
    public override int GetExpectedArgumentsCount() => 4;

    /// <summary>Describes the command and its weekly leaderboards, one value a line.</summary>
    public string ToSpecialString() => ToString() + new StringBuilder()
        .AppendLine($"ResponseStatus.Status : {Dto.ResponseStatus?.Status}")
        .AppendLine($"ResponseStatus.Message : {Dto.ResponseStatus?.Message}")
        .AppendLine($"ResponseStatus.ErrorCode : {Dto.ResponseStatus?.ErrorCode}")
        .AppendLine($"LeaderboardWeeklyWorldData : {Describe(Dto.LeaderboardWeeklyWorldData)}")
        .AppendLine($"LeaderboardWeeklyCountryData : {Describe(Dto.LeaderboardWeeklyCountryData)}")
        .AppendLine($"LeaderboardWeeklyFriendsData : {Describe(Dto.LeaderboardWeeklyFriendsData)}");

    protected override void Parse(object?[] arguments)
    {
        Dto.Types = (LeaderboardType)arguments[0]!;
        Dto.Categories = (LeaderboardCategory)arguments[1]!;
        // Unboxing takes only an int: a null or a long throws, while the date below may be null.
        Dto.LastSubmittedWeeklyScore = (int)arguments[2]!;
        Dto.LocalEndDateOfLastWeeklyStarted = (string?)arguments[3];
    }

    /// <summary>
    /// A missing board gives an empty text after its label, and missing indexes count as 0, as in
    /// "UserTrophies=40 UserPosition=3 IndexCount=0".
    /// </summary>
    private static string Describe(LeaderboardData? data) => data is null
        ? ""
        : $"UserTrophies={data.UserTrophies} UserPosition={data.UserPosition} IndexCount={data.Indexes?.Count ?? 0}";
}
