namespace Tilewind.Meta.Promotions.Questions;

/// <summary>How a call of the app store's review service ended.</summary>
public enum ReviewErrorCode
{
    NoError,

    /// <summary>This platform has no review service.</summary>
    Unavailable,

    Failed,
}
