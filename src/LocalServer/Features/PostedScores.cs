using System.Text.Json.Nodes;
using Tilewind.LocalServer.Storage;

namespace Tilewind.LocalServer.Features;

/// <summary>Keeps every score that players post to a leaderboard, with its time. How they combine is up to the reader.</summary>
public sealed class PostedScores : ServerFeature
{
    private const string Service = "leaderboard";
    private const int MostPostsPerBoard = 5000;

    private static readonly StateKey<Dictionary<string, List<Post>>> s_posts = new("postedScores");

    /// <summary>A player's posts from the start up to, but without, the end, oldest first. Times are Unix seconds.</summary>
    public List<Post> Of(string profileId, string leaderboardId, double start = double.MinValue, double end = double.MaxValue) =>
        State.Of(s_posts, profileId).GetValueOrDefault(leaderboardId)
            ?.FindAll(post => post.Time >= start && post.Time < end) ?? [];

    public void Add(string profileId, string leaderboardId, long score, JsonNode? data = null)
    {
        Dictionary<string, List<Post>> boards = State.Of(s_posts, profileId);
        IEnumerable<Post> earlier = boards.GetValueOrDefault(leaderboardId) ?? [];
        boards[leaderboardId] = [.. earlier.TakeLast(MostPostsPerBoard - 1), new Post(World.Now, score, data)];
    }

    protected internal override void Register(Routes routes)
    {
        routes.Operation(Service, "PostScoreToLeaderboard", Take);
        routes.Operation(Service, "PostScoreToDynamicLeaderboardUTC", Take);
    }

    private object Take(ServerCall call)
    {
        Add(call.Player.Id, call.Text("leaderboardId"), call.Long("score"), call.Embedded<JsonNode>("jsonData"));
        return new { leaderboardId = call.Text("leaderboardId"), score = call.Long("score") };
    }

    /// <param name="Time">Unix seconds.</param>
    /// <param name="Data">What the client sent along with the score.</param>
    public sealed record Post(double Time, long Score, JsonNode? Data);
}
