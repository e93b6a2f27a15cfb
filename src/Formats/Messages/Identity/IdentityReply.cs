namespace Tilewind.Formats.Messages.Identity;

/// <summary>The identity service's answer: the user after the request, or an error.</summary>
public sealed class IdentityReply
{
    public IdentityUser? User { get; init; }

    /// <summary>The secret with which the client acts as <see cref="User"/>.</summary>
    public string? SessionToken { get; init; }

    /// <summary>One of <see cref="IdentityErrorCodes"/>; 0 on success.</summary>
    public int ErrorCode { get; init; }

    public string? ErrorMessage { get; init; }
}
