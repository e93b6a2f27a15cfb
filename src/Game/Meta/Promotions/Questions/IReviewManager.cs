namespace Tilewind.Meta.Promotions.Questions;

/// <summary>The app store's service that lets the player review the game without leaving it.</summary>
public interface IReviewManager
{
    /// <summary>Asks for the token of one review. The token is null unless the request succeeded.</summary>
    Task<(ReviewErrorCode Error, string? Token)> RequestReviewFlowAsync();

    /// <summary>Shows the store's dialog, and completes when the player has left it.</summary>
    Task<ReviewErrorCode> LaunchReviewFlowAsync(string token);
}
