namespace Tilewind.Backend.Records.Account;

/// <summary>Whether a link can be used, or why not.</summary>
public enum SocialLinkStatus
{
    Success = 0,
    AlreadyUsed = 1,
    MaxReached = 2,
    Expired = 3,
    WrongUser = 4,
    NotFound = 5,
    NotFirstLogin = 6,
}
