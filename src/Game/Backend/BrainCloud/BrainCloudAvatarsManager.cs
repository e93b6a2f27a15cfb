using Tilewind.App.Contexts;
using Tilewind.Backend.Records.Players;
using Tilewind.Content;
using Tilewind.Core.Extensions;
using Tilewind.Meta.Leaderboards;

namespace Tilewind.Backend.BrainCloud;

/// <summary>Supplies the avatars of other players for screens that show a crowd. The first successful fetch is kept.</summary>
public sealed class BrainCloudAvatarsManager : IContextInitializable
{
    private BrainCloudManager _brainCloudManager = null!;
    private WeeklyLeaderboardManager _weeklyLeaderboardManager = null!;
    private List<string?>? _cachedResult;

    public void InitializeByContext(IContext context)
    {
        _brainCloudManager = context.Resolve<BrainCloudManager>();
        _weeklyLeaderboardManager = context.Resolve<WeeklyLeaderboardManager>();
        GetAvatarsAsync().Forget();
    }

    /// <summary>
    /// Returns exactly <paramref name="count"/> picture addresses or avatar names, padded with random built-in avatars.
    /// </summary>
    /// <remarks>An item is null for a player without a picture. The task never fails.</remarks>
    public async Task<List<string?>> GetNumberOfAvatars(int count)
    {
        List<string?> avatars = [.. (await GetAvatarsAsync()).Take(count)];
        while (avatars.Count < count)
            avatars.Add(GenericResourceProvider.DefaultAvatars.GetRandomItem());

        return avatars;
    }

    private Task<List<string?>> GetAvatarsAsync()
    {
        if (_cachedResult is not null)
            return Task.FromResult(_cachedResult);

        var fetched = new TaskCompletionSource<List<string?>>();
        _brainCloudManager.FetchUserAvatars(
            _weeklyLeaderboardManager.GetWeeklyLeaderboardUidForBrainCloud(), OnFetched, () => fetched.SetResult([]));
        return fetched.Task;

        void OnFetched(BCFetchUserAvatarsResponse reply)
        {
            _cachedResult = reply.Response!.UserExportDataList?.ConvertAll(static user => user?.PictureUrl) ?? [];
            fetched.SetResult(_cachedResult);
        }
    }
}
