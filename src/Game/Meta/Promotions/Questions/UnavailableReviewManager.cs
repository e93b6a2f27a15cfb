namespace Tilewind.Meta.Promotions.Questions;

/// <summary>The desktop has no review service, so players are sent to the game's store page.</summary>
internal sealed class UnavailableReviewManager : IReviewManager
{
    public Task<(ReviewErrorCode Error, string? Token)> RequestReviewFlowAsync() =>
        Task.FromResult<(ReviewErrorCode, string?)>((ReviewErrorCode.Unavailable, null));

    public Task<ReviewErrorCode> LaunchReviewFlowAsync(string token) => Task.FromResult(ReviewErrorCode.Unavailable);
}
